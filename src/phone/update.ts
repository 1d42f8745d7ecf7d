import { onPhone, openLink } from './device'
import { askOutcome } from './stage'

/** Leads to a newer app package, which the phone installs. In a browser the newest app is a reload away. */
export async function installUpdate({ path, changelog }: { path: string; changelog: string }) {
  if (onPhone) return openLink(path)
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
