import { type Editor, InputRule, type Node } from '@tiptap/core'
import { Selection } from '@tiptap/pm/state'
import { checkIsCell, createCellsSelector } from './CellsSelection'
import { KeptBox, KeptLine, LAST } from './KeptText'
import { checkIsCellBox, checkIsCellLine, checkIsTableFrame } from './keptElements'

export const checkIsInCell = ({ state }: Pick<Editor, 'state'>) => checkIsCell(state.selection.$from.parent)
const checkIsAtStart = ({ state: { selection } }: Editor) =>
  selection.empty && selection.$from.parentOffset === 0
const checkIsAtCellEnd = ({ state: { selection } }: Editor) =>
  selection.empty && selection.$from.parentOffset === selection.$from.parent.content.size

/** True when no text follows the caret. */
const checkIsAtEnd = ({ state: { doc, selection } }: Editor) =>
  selection.empty && selection.head + selection.$head.depth === doc.content.size

/** True when no text precedes the caret. */
const checkIsAtBeginning = ({ state: { selection } }: Editor) =>
  selection.empty && selection.head === selection.$head.depth

const writeAbove = ({ commands }: Editor) => commands.insertContentAt(0, { type: 'paragraph' })
const writeBelow = ({ state, commands }: Editor) =>
  commands.insertContentAt(state.doc.content.size, { type: 'paragraph' })

/** Enter in an empty last line leaves the table, as it does a list: phones have no arrow keys. */
function leaveByEnter(editor: Editor) {
  const { selection, doc } = editor.state
  const { $head, head } = selection
  if ($head.nodeBefore?.type.name !== 'hardBreak') return false
  return editor
    .chain()
    .deleteRange({ from: head - 1, to: head })
    .insertContentAt(doc.content.size - 1, { type: 'paragraph' })
    .run()
}

/** In the first and the last cell, Tab leads to another field as it does elsewhere. */
function goToNextCell(editor: Editor, direction: 1 | -1) {
  const { doc, selection } = editor.state
  const { $head } = selection
  if (!checkIsInCell(editor)) return false
  const edge = doc.resolve(direction > 0 ? $head.after() : $head.before())
  const next = Selection.findFrom(edge, direction, true)
  return !!next && checkIsCell(next.$head.parent) && editor.commands.setTextSelection(next.head)
}

/** A cell can't become a list, a heading or code: the signs that begin them stay text. */
export const keepOutOfCells = (block: Node) =>
  block.extend({
    addInputRules() {
      return (this.parent?.() ?? []).map(
        ({ find, handler }) =>
          new InputRule({ find, handler: props => (checkIsInCell(props) ? null : handler(props)) }),
      )
    },
  })

/** Holds only parts of a table: browsers move everything else out of it when they load the note. */
export const KeptTable = KeptBox.extend({
  name: 'keptTable',
  group: 'block tablePart',
  content: 'tablePart*',
  isolating: true,
  parseHTML: () => [{ tag: '*', priority: LAST, getAttrs: element => checkIsTableFrame(element) && null }],

  // Typing must not add or remove cells.
  addKeyboardShortcuts: () => ({
    Enter: ({ editor }) =>
      checkIsInCell(editor) &&
      ((checkIsAtBeginning(editor) && writeAbove(editor)) ||
        (checkIsAtEnd(editor) && leaveByEnter(editor)) ||
        editor.commands.setHardBreak()),
    Tab: ({ editor }) => goToNextCell(editor, 1),
    'Shift-Tab': ({ editor }) => goToNextCell(editor, -1),
    Backspace: ({ editor }) => checkIsInCell(editor) && checkIsAtStart(editor),
    Delete: ({ editor }) => checkIsInCell(editor) && checkIsAtCellEnd(editor),
    ArrowUp: ({ editor }) => checkIsInCell(editor) && checkIsAtBeginning(editor) && writeAbove(editor),
    ArrowDown: ({ editor }) => checkIsInCell(editor) && checkIsAtEnd(editor) && writeBelow(editor),
  }),
  addProseMirrorPlugins: () => [createCellsSelector()],
})

export const KeptCellLine = KeptLine.extend({
  name: 'keptCellLine',
  group: 'tablePart',
  parseHTML: () => [{ tag: '*', priority: LAST, getAttrs: element => checkIsCellLine(element) && null }],
})

export const KeptCellBox = KeptBox.extend({
  name: 'keptCellBox',
  group: 'tablePart',
  isolating: true,
  parseHTML: () => [{ tag: '*', priority: LAST, getAttrs: element => checkIsCellBox(element) && null }],
})
