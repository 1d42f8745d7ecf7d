import { askOutcome } from './stage'

/** Fetches a newer app package and installs it. In a browser the newest app is a reload away. */
export async function installUpdate({ path, changelog }: { path: string; changelog: string }) {
  const install = await askOutcome<boolean>({
    title: '安装更新',
    lines: [...changelog.split(/\r?\n/), path],
    choices: [
      { text: '安装并重新打开', outcome: true, main: true },
      { text: '取消', outcome: false },
    ],
  })
  if (install) location.reload()
}
