import { readFileSync } from 'node:fs'
import { parseAst, type Plugin } from 'vite'
import { mended } from './mended'

/**
 * The browser runtime is one module, so whatever any page uses of it would be loaded at the start. This plugin takes
 * it apart into its top-level statements: what the start page needs goes into the chunk "start", the rest into
 * "runtime".
 */
export function runtimeParts(startPage: string): Plugin {
  const runtime = /@dcloudio\/uni-h5\/dist\/uni-h5\.es\.js$/
  const name = '@dcloudio/uni-h5'
  // Other plugins leave names with a zero byte alone, but parts need them as pages do.
  const partId = (part: number) => `/runtime-part-${part}.js`
  const isPart = (id: string) => id.startsWith('/runtime-part-')
  let parts: ReturnType<typeof takeApart> | undefined
  let start: Set<string> | undefined

  return {
    name: 'runtime-parts',
    apply: 'build',
    enforce: 'post',

    resolveId: id => (isPart(id) ? { id, moduleSideEffects: false } : undefined),
    load: id => (isPart(id) ? parts!.code(Number(id.match(/\d+/)![0])) : undefined),

    async transform(code, id) {
      if (!code.includes(name) || runtime.test(id)) return
      const found = await this.resolve(name, id)
      parts ??= takeApart(
        mends.reduce((source, [pattern, by]) => mended(source, pattern, by), readFileSync(found!.id, 'utf8')),
        partId,
      )
      const written = code.replace(/import\s*\{([^}]*)\}\s*from\s*["']@dcloudio\/uni-h5["'];?/g, (_, list: string) =>
        list
          .split(',')
          .filter(one => one.trim())
          .map(one => parts!.importOf(one.trim()))
          .join(''),
      )
      // The whole runtime beside its parts would be a second one, with a page stack of its own.
      if (/from\s*["']@dcloudio\/uni-h5["']/.test(written)) this.error(`${id} imports the runtime in an unknown way`)
      return { code: written, map: null }
    },

    config: () => ({
      build: {
        rollupOptions: {
          output: {
            manualChunks(id, { getModuleIds, getModuleInfo }) {
              start ??= reachable(
                [...getModuleIds()].filter(id => getModuleInfo(id)!.isEntry || id.endsWith(`/src/${startPage}`)),
                id => getModuleInfo(id)!.importedIds.filter(id => getModuleInfo(id)!.isIncluded),
              )
              if (isPart(id)) return start.has(id) ? 'start' : 'runtime'
              if (!runtime.test(id) && /node_modules\/(@vue|vue-router|@dcloudio)\//.test(id)) return 'start'
              // The app's own part of the start, its first page included: one file packs better than ten. The platform
              // stays apart, since browsers can keep it over many releases.
              if (start.has(id)) return 'app'
            },
          },
        },
      },
    }),
  }
}

const mends: [pattern: RegExp, by: string][] = [
  // All swipers share the variables that hold their listeners on the document, so only the last one takes its own away
  // and each closed page with swipers stays in memory.
  [/function useTouchtrack\([^)]*\) \{/, '$& let __mouseMoveEventListener, __mouseUpEventListener;'],
  // A film that is broken, or paused at once, says so by its events; the refused start would only be an error that
  // nobody hears.
  [/\bvideo\.play\(\);/g, 'video.play()?.catch(() => {});'],
  // Wheels open at what was chosen, not where they were when somebody dismissed them.
  [/state2\.valueChangeSource = "";/, '$& _setValueArray();'],
  // The app draws a tab bar of its own, and asks nothing of this one but to hide.
  [/(function createTabBarTsx\(\w+\) \{)[^}]*\}/, '$1 return null }'],
  [/\bsetTabBar\(API_HIDE_TAB_BAR, .*\);/, 'useTabBar().shown = false; resolve();'],
  // Every view would watch for the runtime's own animations, which the app doesn't use.
  [/\(mixins \|\| \(options\.mixins = \[\]\)\)\.push\(animation\);/, ''],
]

function reachable(from: string[], next: (id: string) => readonly string[]) {
  const found = new Set(from)
  for (const id of found) next(id).forEach(id => found.add(id))
  return found
}

interface Node {
  type: string
  start: number
  end: number
  [key: string]: unknown
}

/**
 * Statements that need each other, or that write each other's variables, stay together. What is left has no circles, so
 * the bundler runs the parts in a sound order.
 */
function takeApart(source: string, partId: (part: number) => string) {
  const statements = (parseAst(source) as unknown as { body: Node[] }).body
  const declared = new Map<string, number>()
  const imported = new Map<string, string>()
  const exported = new Map<string, string>()

  statements.forEach((statement, index) => {
    if (statement.type === 'ImportDeclaration') {
      const from = (statement.source as unknown as { raw: string }).raw
      for (const { imported: theirs, local } of statement.specifiers as Specifier[]) {
        imported.set(local.name, `import{${theirs.name} as ${local.name}}from${from};`)
      }
    } else if (statement.type === 'ExportNamedDeclaration') {
      for (const { exported: outside, local } of statement.specifiers as Specifier[])
        exported.set(outside.name, local.name)
    } else {
      for (const name of declaredBy(statement)) declared.set(name, index)
    }
  })

  const uses = statements.map(statement =>
    /^(Im|Ex)port/.test(statement.type) ? new Set<string>() : namesIn(statement),
  )
  // The runtime calls itself as pages do; another plugin turns that into imports.
  const ofItself = /\buni\.(\w+)|\b(getApp|getCurrentPages|UniServiceJSBridge|UniViewJSBridge)\b/g
  const needs = statements.map(({ start, end }, index) => {
    const called = uses[index].size ? [...source.slice(start, end).matchAll(ofItself)] : []
    const names = [...uses[index], ...called.map(([, call, object]) => exported.get(call ?? object) ?? '')]
    return new Set(names.map(name => declared.get(name)).filter(owner => owner !== undefined))
  })
  statements.forEach((statement, index) => {
    const bound = /Declaration$/.test(statement.type) ? writtenIn(statement) : uses[index]
    for (const name of bound) {
      const owner = declared.get(name)
      if (owner !== undefined) {
        needs[index].add(owner)
        needs[owner].add(index)
      }
    }
  })

  const groups = circles(needs)
  const partOf = new Map(groups.flatMap((group, part) => group.map(index => [index, part])))
  const importOf = (local: string, as = local) =>
    `import{${local} as ${as}}from"${partId(partOf.get(declared.get(local)!)!)}";`

  return {
    /** The import that replaces one of the whole runtime, such as "Image as _image". */
    importOf(specifier: string) {
      const [outside, as = outside] = specifier.split(/\s+as\s+/)
      const local = exported.get(outside)!
      return declared.has(local) ? importOf(local, as) : imported.get(local)!.replace(`as ${local}}`, `as ${as}}`)
    },
    code(part: number) {
      const group = groups[part].sort((a, b) => a - b)
      const own = group.flatMap(index => declaredBy(statements[index]))
      const others = new Set(group.flatMap(index => [...uses[index]]).filter(name => !own.includes(name)))
      return [
        ...[...others].map(name => imported.get(name) ?? (declared.has(name) ? importOf(name) : '')),
        ...group.map(index => source.slice(statements[index].start, statements[index].end)),
        `export{${own}}`,
      ].join('\n')
    },
  }
}

interface Specifier {
  imported: { name: string }
  exported: { name: string }
  local: { name: string }
}

const isNode = (value: unknown): value is Node => typeof (value as Node)?.type === 'string'
const children = (node: Node) => Object.values(node).flat().filter(isNode)

function declaredBy(statement: Node): string[] {
  if (statement.type === 'VariableDeclaration') return children(statement).flatMap(({ id }) => [...namesIn(id as Node)])
  return isNode(statement.id) ? [statement.id.name as string] : []
}

/** Every name that could be a variable. Names of inner variables may be among them: they only make parts larger. */
function namesIn(node: Node): Set<string> {
  if (node.type === 'Identifier') return new Set([node.name as string])
  const { property, key, ...rest } = node
  const named = node.computed ? [property, key].filter(isNode) : []
  return new Set([...named, ...children(rest as Node)].flatMap(child => [...namesIn(child)]))
}

function writtenIn(node: Node): Set<string> {
  const target =
    node.type === 'AssignmentExpression' ? node.left : node.type === 'UpdateExpression' ? node.argument : undefined
  const own = isNode(target) && target.type !== 'MemberExpression' ? namesIn(target) : []
  return new Set([...own, ...children(node).flatMap(child => [...writtenIn(child)])])
}

/** Groups of members that need each other, directly or through others. */
function circles(needs: Set<number>[]) {
  const groups: number[][] = []
  const order = new Map<number, number>()
  const open: number[] = []
  /** Returns the earliest member that this one leads back to. */
  const visit = (index: number): number => {
    order.set(index, order.size)
    open.push(index)
    let earliest = order.get(index)!
    for (const next of needs[index]) {
      if (!order.has(next)) earliest = Math.min(earliest, visit(next))
      else if (open.includes(next)) earliest = Math.min(earliest, order.get(next)!)
    }
    if (earliest === order.get(index)) groups.push(open.splice(open.indexOf(index)))
    return earliest
  }
  needs.forEach((_, index) => order.has(index) || visit(index))
  return groups
}
