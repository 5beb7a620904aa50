import { buildWhenChanged } from './workspace.mjs'

/**
 * The pages that the app shows in web views, as text for its bundle, and its emojis. Git does not keep the results.
 * Each builder is loaded late, since on a fresh machine its packages are not installed before.
 */
export const PAGES = [
  {
    name: 'card-page',
    sources: [
      'package.json',
      'package-lock.json',
      'scripts/lib/generate.mjs',
      'packages/core/scripts',
      'packages/core/src/Components/CardPage/Page',
      'packages/core/src/Components/CardPage/Messages',
      'packages/core/src/Components/CardPage/classNames.ts',
      'packages/core/src/Components/ImageOcclusion/Appearance',
    ],
    result: 'packages/core/src/Components/CardPage/Generated/stagePage.generated.ts',
    build: async () => {
      const { buildCardPage } = await import('../../packages/core/scripts/buildCardPage.mjs')
      await buildCardPage()
    },
  },
  {
    name: 'code-languages',
    sources: ['package-lock.json', 'packages/editor/scripts/buildCodeLanguages.mjs'],
    result: 'packages/editor/src/Generated/codeLanguages.generated.ts',
    build: async () => {
      const { buildCodeLanguages } = await import('../../packages/editor/scripts/buildCodeLanguages.mjs')
      buildCodeLanguages()
    },
  },
  {
    name: 'editor-page',
    sources: [
      'package.json',
      'package-lock.json',
      'scripts/lib/generate.mjs',
      'packages/editor/scripts',
      'packages/editor/src/Page',
      'packages/editor/src/Messages',
      'packages/editor/src/Content',
      'packages/editor/src/Generated/codeLanguages.generated.ts',
      'packages/rules/src',
      'packages/core/src/Components/CardPage/Html/removePatterns.ts',
      'packages/core/src/Components/CardPage/Html/texOptions.ts',
      'packages/core/src/Utils/checkIsComposing.ts',
    ],
    result: 'packages/editor/src/Generated/editorPage.generated.ts',
    build: async () => {
      const { buildEditorPage } = await import('../../packages/editor/scripts/buildEditorPage.mjs')
      await buildEditorPage()
    },
  },
  {
    name: 'emojis',
    sources: ['package-lock.json', 'packages/core/scripts/buildEmojis.mjs'],
    result: 'packages/core/src/Components/DeckList/FolderEditor/emojis.generated.json',
    build: async () => {
      const { buildEmojis } = await import('../../packages/core/scripts/buildEmojis.mjs')
      await buildEmojis()
    },
  },
]

export async function buildPages() {
  for (const { build, ...target } of PAGES) await buildWhenChanged(target, build)
}
