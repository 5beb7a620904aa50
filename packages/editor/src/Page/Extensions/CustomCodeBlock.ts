import type { CommandProps } from '@tiptap/core'
import { CodeBlockLowlight, type CodeBlockLowlightOptions } from '@tiptap/extension-code-block-lowlight'
import { Plugin } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'
import type { EditorPageOptions } from '../EditorPageOptions'
import { INDENT } from '../indent'
import { CodeBlockView } from './CodeBlockView'
import { codeHighlighter } from './codeHighlighter'
import { checkIsInCell } from './KeptTable'

type Options = CodeBlockLowlightOptions & {
  titles: EditorPageOptions['codeBlockTitles']
  onChangeLanguage: (language: string) => void
  onCopy: (code: string) => void
}

/** Code from a code editor becomes a block, unless it is a name within a sentence or lands in a cell. */
function checkIsForLine(view: EditorView, { clipboardData }: ClipboardEvent) {
  const isOneLine = !clipboardData?.getData('text/plain').includes('\n')
  return checkIsInCell(view) || (isOneLine && view.state.selection.$from.parent.content.size > 0)
}

function pasteBlocksOnly(plugin: Plugin) {
  const { handlePaste, ...props } = plugin.spec.props ?? {}
  if (!handlePaste) return plugin
  const pasteBlock: typeof handlePaste = (view, event, slice) =>
    !checkIsForLine(view, event) && handlePaste.call(plugin, view, event, slice)
  return new Plugin({ ...plugin.spec, props: { ...props, handlePaste: pasteBlock } })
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
      titles: { language: '', copy: '' },
      onChangeLanguage: () => {},
      onCopy: () => {},
    }
  },

  // Outside of code, Tab leads to the next field.
  addKeyboardShortcuts() {
    const indent = ({ tr }: CommandProps) => !!tr.insertText(INDENT)
    return {
      ...this.parent?.(),
      Tab: ({ editor }) =>
        editor.isActive(this.name) && editor.state.selection.empty && editor.commands.command(indent),
    }
  },

  addProseMirrorPlugins() {
    return (this.parent?.() ?? []).map(pasteBlocksOnly)
  },

  addNodeView() {
    const { titles, onChangeLanguage, onCopy } = this.options
    return ({ node, editor, getPos }) =>
      new CodeBlockView({
        node,
        editor,
        titles,
        getPosition: () => (typeof getPos === 'function' ? getPos() : undefined),
        onChangeLanguage,
        onCopy,
      })
  },
})
