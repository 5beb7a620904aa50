const { withSplitSharedCode } = require('./splitSharedCode')

const FOLDER = '_expo/static/js/web/'
const script = (name, source, metadata) => ({
  type: 'js',
  originFilename: name,
  filename: `${FOLDER}${name.replace('.js', '-1a.js')}`,
  source,
  metadata: { modulePaths: [], ...metadata },
})

async function split(artifacts, dependencies = { main: [] }) {
  const config = { serializer: { customSerializer: async () => ({ artifacts, assets: [] }) } }
  const listEdges = edges =>
    edges.map(([absolutePath, asyncType]) => [absolutePath, { absolutePath, data: { data: { asyncType } } }])
  const graph = {
    entryPoints: new Set(['index']),
    dependencies: new Map(
      Object.entries(dependencies).map(([path, edges]) => [
        path,
        { dependencies: new Map(listEdges(edges)) },
      ]),
    ),
    transformOptions: { platform: 'web' },
  }
  const options = { createModuleId: path => Object.keys(dependencies).indexOf(path) }
  const result = await withSplitSharedCode(config, 'main').serializer.customSerializer('', [], graph, options)
  return new Map(result.artifacts.map(file => [file.filename, file]))
}

/** A build with an unchanged screen, whose module got another id because a module was added elsewhere. */
const build = (id, common = '') =>
  split([
    script('__common.js', common),
    script('__expo-metro-runtime.js', 'start();'),
    script('index.js', `__d(function(){},0,{"1":${id},"paths":{"${id}":"/${FOLDER}Screen-1a.js"}});`, {
      requires: [`${FOLDER}__common-1a.js`, `${FOLDER}__expo-metro-runtime-1a.js`],
    }),
    script('Screen.js', `__d(function(){},${id},[]);`, { isAsync: true }),
  ])

test('a script that differs from that of an older build has another name, by which the others find it', async () => {
  const [older, newer] = [await build(1), await build(2)]
  for (const [name, { source }] of newer) expect(older.get(name)?.source ?? source).toBe(source)

  const index = [...newer.values()].find(({ originFilename }) => originFilename === 'index.js')
  expect([...newer.keys()]).toEqual(expect.arrayContaining(index.metadata.requires))
  const screen = /"\/(\S+Screen\S+\.js)"/.exec(index.source)?.[1]
  expect(newer.get(screen)?.source).toContain('},2,')
})

test('when the bundler writes modules in another way, the build warns and keeps its files, in a folder of their own', async () => {
  const warnings = jest.spyOn(console, 'warn').mockImplementation(() => undefined)
  const common = '__d(function(){},1,[],"new");'
  const files = await build(1, common)
  expect(warnings).toHaveBeenCalledWith(expect.stringContaining('splitSharedCode.js'))
  const [name, { source }] = [...files].find(([name]) => name.includes('__common'))
  expect(source).toBe(common)
  expect(name).not.toBe(`${FOLDER}__common-1a.js`)
  warnings.mockRestore()
})

test('shared code comes with the main part of the app and with what runs before it, but not again with a screen', async () => {
  const later = (name, id) =>
    script(`${name}.js`, `__d(function(){},${id},[4]);`, { isAsync: true, modulePaths: [name] })
  const files = await split(
    [
      script('__common.js', '__d(function(){shared},4,[]);'),
      script('__expo-metro-runtime.js', ''),
      later('main', 1),
      later('texts', 2),
      later('screen', 3),
    ],
    {
      index: [
        ['main', 'async'],
        ['texts', 'async'],
        ['screen', 'prefetch'],
      ],
      main: [
        ['shared', null],
        ['screen', 'async'],
      ],
      texts: [['shared', null]],
      screen: [['shared', null]],
      shared: [],
    },
  )
  const withShared = [...files.values()].filter(({ source }) => source.includes('{shared}'))
  expect(withShared.map(({ originFilename }) => originFilename)).toEqual(['main.js', 'texts.js'])
})
