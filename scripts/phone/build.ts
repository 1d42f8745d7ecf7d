import { build, type Plugin } from 'vite'
import { picturePaths } from '../../backend/pictures'
import { pictureFile } from '../../backend/pictures/file'
import { iconFont } from '../../backend/pictures/iconFont'
import { app } from './settings'

const outdatedPage = `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${app.name}</title>
  <body style="margin: 30vh 24px 0; font: 17px/1.6 sans-serif; text-align: center">
    <h1 style="font-size: 20px">请更新手机的网页组件</h1>
    <p>手机上的网页组件版本过低，无法打开 ${app.name}。</p>
    <p>安卓手机：请在应用商店更新“Android System WebView”，华为手机更新“HUAWEI WebView”。找不到时，请更新手机系统。</p>
    <p>iPhone：请在“设置 · 通用 · 软件更新”中更新系统。</p>
  </body>
</html>
`

/** Every other style of the app is older than this one. Each maker counts the versions of his web view in his own way. */
const checkAge = `CSS.supports('color', 'color-mix(in srgb, red, red)') || location.replace('/${app.outdatedPage}')`

/** Icons that must be there without a network, and pictures that no other backend has. */
const brought = /^\/static\/(own|tabar-icon)\//

/** What the app needs beside it where it doesn't come from its backend. */
const forPhones: Plugin = {
  name: 'for-phones',
  transformIndexHtml: () => [{ tag: 'script', children: checkAge, injectTo: 'head-prepend' }],
  async generateBundle() {
    this.emitFile({ type: 'asset', fileName: app.outdatedPage, source: outdatedPage })
    this.emitFile({ type: 'asset', fileName: 'wxapp/static/own/iconfont.ttf', source: await iconFont() })
    for (const path of picturePaths().filter((path) => brought.test(path))) {
      const { content } = (await pictureFile(path))!
      this.emitFile({ type: 'asset', fileName: `wxapp${path}`, source: content })
    }
  },
}

// Builds the app that a phone brings along into a folder.
const [outDir] = process.argv.slice(2)
await build({ logLevel: 'warn', plugins: [forPhones], build: { outDir, emptyOutDir: true } })
