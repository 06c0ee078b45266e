import { existsSync, statSync } from 'node:fs'
import { buildSync } from 'esbuild'

const entry = 'src/components/app-chart/charts.ts'
const outfile = 'src/static/lib/charts.js'

/** Writes the charts as a file of their own, which only pages with a chart load. */
export function writeCharts() {
  const inputs = [entry, 'package-lock.json'].map(file => statSync(file).mtimeMs)
  if (existsSync(outfile) && statSync(outfile).mtimeMs > Math.max(...inputs)) return
  // With a global `wx` the library takes itself for a mini program, where it sees no taps.
  const define = { wx: 'undefined' }
  buildSync({ entryPoints: [entry], outfile, bundle: true, minify: true, format: 'iife', target: 'es2017', define })
}
