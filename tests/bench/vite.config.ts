import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vite'

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** A list and a detail page on the app's own runtime, to measure it alone. The server of the measurement has the data. */
export default defineConfig({
  root: folder('.'),
  base: './',
  plugins: [vue()],
  resolve: { alias: { '@': folder('../../src') } },
  define: { __VUE_OPTIONS_API__: false },
  build: { target: 'es2022', outDir: folder('../../dist/bench'), emptyOutDir: true },
})
