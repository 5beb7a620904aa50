import type { Editor } from '@tiptap/core'

/** Types one character at a time, since some of them begin a list or a cloze. */
export function typeText({ view }: Editor, text: string) {
  for (const sign of text) {
    const { from, to } = view.state.selection
    const insert = () => view.state.tr.insertText(sign)
    if (!view.someProp('handleTextInput', handle => handle(view, from, to, sign, insert))) {
      view.dispatch(insert())
    }
  }
}
