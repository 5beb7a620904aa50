import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from 'esbuild'
import { ROOT } from '../../../scripts/lib/paths.mjs'

const SOURCE = join(ROOT, 'packages/editor/src')

/** Bundles the editor page's script as text that the app writes into the page. */
export async function buildEditorPage() {
  const { outputFiles } = await build({
    entryPoints: [join(SOURCE, 'Page/editorPage.ts')],
    tsconfig: join(ROOT, 'tsconfig.json'),
    globalName: 'editorPage',
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: ['safari16', 'chrome100'],
    charset: 'ascii',
    legalComments: 'none',
  })
  const folder = join(SOURCE, 'Generated')
  mkdirSync(folder, { recursive: true })
  writeFileSync(
    join(folder, 'editorPage.generated.ts'),
    `export const EDITOR_SCRIPT = ${JSON.stringify(outputFiles[0].text)}\n`,
  )
}
