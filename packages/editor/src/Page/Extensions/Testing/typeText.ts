import type { EditorView } from '@tiptap/pm/view'

/** Types one character at a time, since some of them begin a list or a cloze. */
export function typeText(view: EditorView, text: string) {
  for (const sign of text) {
    const { from, to } = view.state.selection
    const insert = () => view.state.tr.insertText(sign)
    if (!view.someProp('handleTextInput', handle => handle(view, from, to, sign, insert))) {
      view.dispatch(insert())
    }
  }
}
