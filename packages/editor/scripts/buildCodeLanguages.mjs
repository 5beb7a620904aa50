import { join } from 'node:path'
import hljs from 'highlight.js/lib/core'
import { all } from 'lowlight'
import { writeGenerated } from '../../../scripts/lib/generate.mjs'
import { ROOT } from '../../../scripts/lib/paths.mjs'

/** Lists the programming languages of code blocks by name, which the editor shows before it has their grammars. */
export function buildCodeLanguages() {
  const names = Object.entries(all).map(([language, define]) => [language, define(hljs).name ?? language])
  writeGenerated(
    join(ROOT, 'packages/editor/src/Generated/codeLanguages.generated.ts'),
    `export const CODE_LANGUAGES: Record<string, string> = ${JSON.stringify(Object.fromEntries(names))}\n`,
  )
}
