import { TextSelection } from '@tiptap/pm/state'
import type { EditorView } from '@tiptap/pm/view'
import type { TypedAhead } from '../Messages/BridgeMessage'
import { checkIsLetter } from './checkIsTyped'
import { typeText } from './typeText'

/** Keys that the browser handles when the editor does not, with the way to the text that they skip or delete. */
const WAYS = new Map<string, [direction: string, granularity: string]>([
  ['Backspace', ['backward', 'character']],
  ['Delete', ['forward', 'character']],
  ['ArrowLeft', ['left', 'character']],
  ['ArrowRight', ['right', 'character']],
  ['ArrowUp', ['backward', 'line']],
  ['ArrowDown', ['forward', 'line']],
  ['Home', ['backward', 'lineboundary']],
  ['End', ['forward', 'lineboundary']],
])

function moveCaret(view: EditorView, ...way: Parameters<Selection['modify']>) {
  const selection = getSelection()
  selection?.modify(...way)
  if (!selection?.anchorNode || !selection.focusNode || !view.dom.contains(selection.focusNode)) return
  const { doc, tr } = view.state
  const anchor = doc.resolve(view.posAtDOM(selection.anchorNode, selection.anchorOffset))
  const head = doc.resolve(view.posAtDOM(selection.focusNode, selection.focusOffset))
  view.dispatch(tr.setSelection(TextSelection.between(anchor, head)))
}

/** Does what the key would have done if the user had pressed it now. */
export function pressKey(view: EditorView, key: TypedAhead) {
  if (typeof key === 'string') return typeText(view, key)
  const event = new KeyboardEvent('keydown', { ...key, bubbles: true, cancelable: true })
  if (!view.dom.dispatchEvent(event)) return
  if (checkIsLetter(key)) return typeText(view, key.key)
  const way = WAYS.get(key.key)
  if (!way) return
  const isDeletion = key.key === 'Backspace' || key.key === 'Delete'
  moveCaret(view, isDeletion || key.shiftKey ? 'extend' : 'move', ...way)
  if (isDeletion) view.dispatch(view.state.tr.deleteSelection())
}
