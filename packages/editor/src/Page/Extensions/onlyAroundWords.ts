import { InputRule, type Mark, PasteRule } from '@tiptap/core'

const checkIsFormat = ({ match: [, marked = '', text = ''] }: { match: RegExpMatchArray }) =>
  text === text.trim() && !marked.startsWith('_')

/** Signs of a sum or of code stay in the text: "5 * 3 = 15 * 1", "a == b or c == d", "__init__". */
export const onlyAroundWords = (mark: Mark) =>
  mark.extend({
    addInputRules() {
      return (this.parent?.() ?? []).map(
        ({ find, handler }) =>
          new InputRule({ find, handler: props => (checkIsFormat(props) ? handler(props) : null) }),
      )
    },
    addPasteRules() {
      return (this.parent?.() ?? []).map(
        ({ find, handler }) =>
          // Not null, which would also keep the other words of the pasted text from their formats.
          new PasteRule({ find, handler: props => (checkIsFormat(props) ? handler(props) : undefined) }),
      )
    },
  })
