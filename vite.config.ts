import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import components from 'unplugin-vue-components/vite'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import type { CompilerOptions } from 'vue/compiler-sfc'
import { app } from './scripts/phone/settings.ts'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** Where `npm run dev` runs the backend, beside the pages that Vite serves. */
const backend = process.env.BACKEND ?? 'http://localhost:5174'

type Transform = NonNullable<CompilerOptions['nodeTransforms']>[number]

/** Where the backend is, if the app comes from elsewhere. What the page itself asks of it leads there. */
const host = process.env.VITE_HOST ?? ''
/** Such an app brings along the pictures that no other backend has. */
const fileAddress = (path: string) => (path.startsWith('/static/own/') ? '' : host) + `/wxapp${path}`

/** Imports for a template, once, what its pictures need. */
function bring(exp: string, imports: { exp: string | object; path: string }[]) {
  if (!imports.some((each) => each.exp === exp)) imports.push({ path: '@/picture', exp })
}

/**
 * Compiles an `AppIcon` to the plain picture that it is: pages have dozens, and a component for each would cost them
 * time and memory. Those wanted `at-once` are asked for as soon as the code has come, before anything is drawn. Only
 * `vitest related` compiles pages as for a server, which can't take this.
 */
const drawIcon: Transform = (node, { imports, hoist, inSSR }) => {
  if (node.type !== 1 || node.tag !== 'AppIcon' || inSSR) return
  const { loc } = node
  bring('{ picture as _picture, readyPicture as _ask }', imports)

  const props = node.props.flatMap<object>((prop) => {
    if (prop.name === 'at-once') {
      const names = loc.source.match(/(?<=['"])\/static\/[^'"$]+(?=['"])/g) ?? []
      for (const name of names) hoist(`_ask('${name}')`)
      return []
    }
    if ('value' in prop) {
      if (prop.name !== 'name') return prop
      return {
        ...prop,
        name: 'src',
        value: { ...prop.value, content: fileAddress(prop.value?.content ?? '') },
      }
    }
    const { arg, exp } = prop
    if (arg?.type !== 4) return prop
    const as = (content: string, exp = prop.exp as object) => ({ ...prop, arg: { ...arg, content }, exp })
    if (arg.content === 'size') return [as('width'), as('height')]
    if (arg.content === 'name') return as('src', { type: 8, loc, children: ['_picture(', exp, ')'] })
    return prop
  })
  // Without words it is left out by who reads the page aloud.
  if (!/\s:?alt=/.test(loc.source)) props.push({ type: 6, name: 'alt', loc })
  Object.assign(node, { tag: 'img', tagType: 0, props })
}

/** Compiles a `UserFace` to the plain picture that it is, too. What that has is told by `face`. */
const drawFace: Transform = (node, { imports, inSSR }) => {
  if (node.type !== 1 || node.tag !== 'UserFace' || inSSR) return
  bring('{ face as _face }', imports)
  const { loc } = node
  const told: Record<string, object | string> = { avatar: "''", size: "''", 'at-once': 'false' }
  const others = node.props.filter((prop) => {
    const name = 'arg' in prop && prop.arg?.type === 4 ? prop.arg.content : prop.name
    if (!(name in told)) return true
    told[name] = ('exp' in prop && prop.exp) || 'true'
    return false
  })
  const exp = { type: 8, loc, children: ['_face(', told.avatar, ',', told.size, ',', told['at-once'], ')'] }
  Object.assign(node, {
    tag: 'img',
    tagType: 0,
    props: [{ type: 7, name: 'bind', modifiers: [], loc, exp }, ...others],
  })
}

/** An iPhone asks for a picture as soon as it has its address, unless it was told before that this can wait. */
const tellLoadingFirst: Transform = (node) => {
  if (node.type !== 1 || node.tag !== 'img') return
  const isLoading = ({ name }: { name: string }) => Number(name === 'loading')
  node.props.sort((one, other) => isLoading(other) - isLoading(one))
}

const fromBackend = {
  postcssPlugin: 'from-backend',
  Declaration(declaration: { value: string }) {
    declaration.value = declaration.value.replace(
      /url\(\/wxapp(\/[^)]+)/,
      (_, path: string) => `url(${fileAddress(path)}`,
    )
  },
}

/** Chromium compiles code that begins like this while it arrives, not when it is first run. */
const compileEarly: Plugin = {
  name: 'compile-early',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
}

interface Modules {
  getModuleInfo: (id: string) => { importedIds: string[] } | null
}

/** A module with all that it brings along. */
function broughtBy(id: string, modules: Modules, found = new Set<string>()) {
  if (found.has(id)) return found
  found.add(id)
  for (const each of modules.getModuleInfo(id)?.importedIds ?? []) broughtBy(each, modules, found)
  return found
}

/** Puts what comes at one moment into one file: on a poor network forty small ones take long. */
function together(name: string, path: string) {
  let pieces: Set<string> | undefined
  return {
    debugName: name,
    name(id: string, modules: Modules) {
      pieces ??= broughtBy(folder(path), modules)
      // Of the contract each page uses another part.
      return pieces.has(id) && !id.includes('/contract/') ? name : null
    },
  }
}
/** Most first taps open a job. What the start has brought stays out of it. */
const groups = [
  { ...together('start', 'src/main.ts'), priority: 1 },
  together('job', 'src/routes/pagesZ/zhaoPingXiangQin.vue'),
]

/** Lets a phone's browser add the app to the home screen. */
const homeScreen: Plugin = {
  name: 'home-screen',
  apply: 'build',
  transformIndexHtml: (html) => ({
    html: html.replaceAll('href="/wxapp/', `href="${host}/wxapp/`),
    tags: [{ tag: 'link', attrs: { rel: 'manifest', href: '/manifest.webmanifest' }, injectTo: 'head' }],
  }),
  generateBundle() {
    const source = JSON.stringify({
      id: '/',
      name: app.name,
      short_name: app.name,
      lang: 'zh-CN',
      start_url: '/',
      display: 'standalone',
      background_color: app.colours.bar,
      theme_color: app.colours.bar,
      icons: [
        {
          src: `${host}/wxapp/static/img/app_icon.png`,
          type: 'image/png',
          sizes: '600x600',
          purpose: 'any maskable',
        },
      ],
    })
    this.emitFile({ type: 'asset', fileName: 'manifest.webmanifest', source })
  },
}

export default defineConfig({
  plugins: [
    vue({
      template: {
        // Every open page would hold its fixed parts twice.
        compilerOptions: { hoistStatic: false, nodeTransforms: [drawIcon, drawFace, tellLoadingFirst] },
      },
    }),
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    compileEarly,
    homeScreen,
  ],
  css: { postcss: { plugins: host ? [fromBackend] : [] } },
  resolve: { alias: { '@contract': folder('contract'), '@': folder('src') } },
  server: {
    port: Number(process.env.PORT ?? 5173),
    proxy: {
      // The backend must see the address of the app: its links lead here.
      '^/(api|wxapp|uploads|outside|operator)/': { target: backend },
      '/wss': { target: backend, ws: true },
    },
  },
  define: { __VUE_OPTIONS_API__: false },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    // Stores want an app to carry the licences of what is in it.
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      output: { codeSplitting: { groups } },
      // Whoever needs one word of it doesn't need the rest.
      treeshake: { moduleSideEffects: [{ test: /\/contract\//, sideEffects: false }] },
    },
  },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          globalSetup: 'tests/contract/read.ts',
          include: ['{src,backend,contract,scripts,tests/pages}/**/*.test.ts'],
          environment: 'happy-dom',
          // Every file is alone in here too, but doesn't wait for a new process that loads all packages again.
          pool: 'vmForks',
          // The `require` in there can't read the modules that Node's own can.
          execArgv: ['--no-experimental-require-module'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 10_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: ['tests/contract/read.ts', 'tests/browser/build.ts'],
          // What a file imports is loaded once for all of them; the steps begin anew with each.
          isolate: false,
          setupFiles: 'tests/browser/phone.ts',
          // A browser keeps two cores busy.
          maxWorkers: '50%',
          sequence: { groupOrder: 1 },
          testTimeout: 120_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 30_000 } },
        },
      },
    ],
  },
})
