import { join } from 'node:path'
import { bundlePage, writeGenerated } from '../../../scripts/lib/generate.mjs'
import { ROOT } from '../../../scripts/lib/paths.mjs'

const SOURCE = join(ROOT, 'packages/editor/src')

/** Bundles the editor page's script as text that the app writes into the page. */
export async function buildEditorPage() {
  const options = { globalName: 'editorPage', legalComments: 'none' }
  const script = await bundlePage(join(SOURCE, 'Page/editorPage.ts'), options)
  writeGenerated(
    join(SOURCE, 'Generated/editorPage.generated.ts'),
    `export const EDITOR_SCRIPT = ${JSON.stringify(script)}\n`,
  )
}
