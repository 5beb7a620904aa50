import { Mathematics } from '@tiptap/extension-mathematics'
import { Plugin, TextSelection } from '@tiptap/pm/state'

const TYPESET = '.Tiptap-mathematics-render'
const DELIMITER = '$$'

/** Shows its source while the caret is in it. A press puts the caret there, since phones have no arrow keys. */
export const Formula = Mathematics.extend({
  addProseMirrorPlugins() {
    const openSource = new Plugin({
      props: {
        handleClick(view, _, { target }) {
          const formula = target instanceof Element && target.closest(TYPESET)
          if (!formula) return false
          const start = view.posAtDOM(formula, 0) + DELIMITER.length
          view.dispatch(view.state.tr.setSelection(TextSelection.create(view.state.doc, start)))
          view.focus()
          return true
        },
      },
    })
    return [...(this.parent?.() ?? []), openSource]
  },
})
