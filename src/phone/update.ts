import { askOutcome } from './stage'

/** Fetches a newer app package and installs it. In a browser the newest app is a reload away. */
export async function installUpdate({ path, changelog }: { path: string; changelog: string }) {
  const install = await askOutcome<boolean>({
    title: '发现新版本',
    lines: [...changelog.split(/\r?\n/), path],
    choices: [
      { text: '立即更新', outcome: true, main: true },
      { text: '稍后再说', outcome: false },
    ],
  })
  if (install) location.reload()
}
