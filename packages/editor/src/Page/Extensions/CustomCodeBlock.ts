import type { CommandProps } from '@tiptap/core'
import { CodeBlockLowlight, type CodeBlockLowlightOptions } from '@tiptap/extension-code-block-lowlight'
import { CodeBlockView } from './CodeBlockView'
import { codeHighlighter } from './codeHighlighter'

type Options = CodeBlockLowlightOptions & {
  onChangeLanguage: (language: string) => void
  onCopy: (code: string) => void
}

const INDENT = '    '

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

  // Elsewhere it leads to the next field, where the line would go on.
  addKeyboardShortcuts() {
    const indent = ({ tr }: CommandProps) => !!tr.insertText(INDENT)
    return {
      ...this.parent?.(),
      Tab: ({ editor }) =>
        editor.isActive(this.name) && editor.state.selection.empty && editor.commands.command(indent),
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
