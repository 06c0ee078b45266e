import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  define: { __TEST__: 'false' },
  resolve: {
    alias: {
      '@': fileURLToPath(new URL('./src', import.meta.url)),
      // The hooks of pages need the platform's own build of Vue.
      '@dcloudio/uni-app': fileURLToPath(new URL('./tests/pageHooks.ts', import.meta.url)),
    },
  },
  test: {
    include: ['src/**/*.test.ts', 'standin/**/*.test.ts'],
    // The browser's settings read the address bar.
    env: { UNI_PLATFORM: 'app', TZ: 'Asia/Shanghai' },
    silent: 'passed-only',
  },
})
