const { build } = require('esbuild')
const { PAGES } = require('./buildPages.mjs')
const { ROOT } = require('./paths.mjs')

const CARD_PAGE = 'packages/core/src/Components/CardPage/Page'

test.each([
  ['card-page', [`${CARD_PAGE}/card.ts`, `${CARD_PAGE}/stage.ts`]],
  ['editor-page', ['packages/editor/src/Page/editorPage.ts']],
])('the %s is built anew when any of its modules has changed', async (name, entryPoints) => {
  const { metafile } = await build({
    entryPoints,
    absWorkingDir: ROOT,
    tsconfig: 'tsconfig.json',
    outdir: 'dist',
    bundle: true,
    write: false,
    metafile: true,
  })
  const modules = Object.keys(metafile.inputs).filter(path => !path.startsWith('node_modules/'))
  const { sources } = PAGES.find(page => page.name === name)
  expect(modules.length).toBeGreaterThan(0)
  expect(modules.filter(path => !sources.some(source => path.startsWith(source)))).toEqual([])
})
