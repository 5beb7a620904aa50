import { join } from 'node:path'
import { bundlePage, writeGenerated } from '../../../scripts/lib/generate.mjs'
import { ROOT } from '../../../scripts/lib/paths.mjs'

const SOURCE = join(ROOT, 'packages/editor/src')

async function buildScript(name, constant) {
  const options = { globalName: name, legalComments: 'none' }
  const script = await bundlePage(join(SOURCE, `Page/${name}.ts`), options)
  writeGenerated(
    join(SOURCE, `Generated/${name}.generated.ts`),
    `export const ${constant} = ${JSON.stringify(script)}\n`,
  )
}

/** Bundles the editor page's scripts as texts that the app writes into the page. */
export async function buildEditorPage() {
  await buildScript('codeGrammars', 'GRAMMARS_SCRIPT')
  await buildScript('formulas', 'FORMULAS_SCRIPT')
  await buildScript('editorPage', 'EDITOR_SCRIPT')
}
