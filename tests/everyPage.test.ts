import { readFileSync } from 'node:fs'
import { expect } from '@playwright/test'
import { moods } from './moods'
import { queries } from './queries'
import { test } from './tour'

interface Routes {
  pages: { path: string }[]
  subPackages: { root: string; pages: { path: string }[] }[]
}
const { pages, subPackages } = JSON.parse(readFileSync('src/pages.json', 'utf8')) as Routes
const routes = [pages, ...subPackages.map(({ root, pages }) => pages.map(({ path }) => ({ path: `${root}/${path}` })))]

for (const { path } of routes.flat()) {
  test(path, async ({ tour, build }) => {
    // `npm run hostile` asks for all of them.
    const met = Object.entries(moods).filter(([, { always }]) => always === build || process.env.HOSTILE)
    const [usual, ...others] = queries[path] ?? [{}]
    expect.soft(await tour.visit(path, usual), JSON.stringify(usual)).toEqual([])
    expect.soft(tour.refused(), 'the usual query').toEqual([])
    for (const query of others) expect.soft(await tour.visit(path, query), JSON.stringify(query)).toEqual([])
    for (const [name, mood] of met) expect.soft(await tour.visit(path, usual, mood), name).toEqual([])
  })
}
