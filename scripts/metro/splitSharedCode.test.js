const { withSplitSharedCode } = require('./splitSharedCode')

const FOLDER = '_expo/static/js/web/'
const script = (name, source, metadata) => ({
  type: 'js',
  originFilename: name,
  filename: `${FOLDER}${name.replace('.js', '-1a.js')}`,
  source,
  metadata: { modulePaths: [], ...metadata },
})

/** A build with an unchanged screen, whose module got another id because a module was added elsewhere. */
async function build(id, common = '') {
  const artifacts = [
    script('__common.js', common),
    script('__expo-metro-runtime.js', 'start();'),
    script('index.js', `__d(function(){},0,{"1":${id},"paths":{"${id}":"/${FOLDER}Screen-1a.js"}});`, {
      requires: [`${FOLDER}__common-1a.js`, `${FOLDER}__expo-metro-runtime-1a.js`],
    }),
    script('Screen.js', `__d(function(){},${id},[]);`, { isAsync: true }),
  ]
  const config = { serializer: { customSerializer: async () => ({ artifacts, assets: [] }) } }
  const graph = { dependencies: new Map(), transformOptions: { platform: 'web' } }
  const result = await withSplitSharedCode(config).serializer.customSerializer('', [], graph, {})
  return new Map(result.artifacts.map(file => [file.filename, file]))
}

test('a script that differs from that of an older build has another name, by which the others find it', async () => {
  const [older, newer] = [await build(1), await build(2)]
  for (const [name, { source }] of newer) expect(older.get(name)?.source ?? source).toBe(source)

  const index = [...newer.values()].find(({ originFilename }) => originFilename === 'index.js')
  expect([...newer.keys()]).toEqual(expect.arrayContaining(index.metadata.requires))
  const screen = /"\/(\S+Screen\S+\.js)"/.exec(index.source)?.[1]
  expect(newer.get(screen)?.source).toContain('},2,')
})

test('a module that ends in another way than the bundler wrote so far says what to do', () =>
  expect(build(1, '__d(function(){},1,[],"new");')).rejects.toThrow(/pattern TAIL/))
