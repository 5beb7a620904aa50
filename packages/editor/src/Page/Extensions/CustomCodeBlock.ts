import { CodeBlockLowlight, type CodeBlockLowlightOptions } from '@tiptap/extension-code-block-lowlight'
import { CodeBlockView } from './CodeBlockView'
import { codeHighlighter } from './codeHighlighter'

type Options = CodeBlockLowlightOptions & {
  onChangeLanguage: (language: string) => void
  onCopy: (code: string) => void
}

export const CustomCodeBlock = CodeBlockLowlight.extend<Options>({
  addOptions() {
    return {
      ...this.parent?.(),
      lowlight: codeHighlighter,
      languageClassPrefix: 'language-',
      exitOnTripleEnter: true,
      exitOnArrowDown: true,
      defaultLanguage: undefined,
      HTMLAttributes: {},
      onChangeLanguage: () => {},
      onCopy: () => {},
    }
  },

  addNodeView() {
    const { onChangeLanguage, onCopy } = this.options
    return ({ node, editor, getPos }) =>
      new CodeBlockView({
        node,
        editor,
        getPosition: () => (typeof getPos === 'function' ? getPos() : undefined),
        onChangeLanguage,
        onCopy,
      })
  },
})
