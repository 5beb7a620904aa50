import { findParentNodeClosestToPos } from '@tiptap/core'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { Plugin, Selection, SelectionRange, TextSelection } from '@tiptap/pm/state'

const CELLS = ['td', 'th', 'caption', 'summary']

export const checkIsCell = ({ attrs }: Node) => CELLS.includes(attrs.tag)

/** The parts that can be deleted without joining the rest: the text of each cell and line, and whole tables. */
function getParts($from: ResolvedPos, $to: ResolvedPos) {
  const document = $from.doc
  const parts: SelectionRange[] = []
  const add = (from: number, to: number) =>
    parts.push(new SelectionRange(document.resolve(from), document.resolve(to)))
  document.nodesBetween($from.pos, $to.pos, (node, position) => {
    const [start, end] = [position + 1, position + node.nodeSize - 1]
    if (node.attrs.tag === 'table') {
      const first = Selection.findFrom(document.resolve(start), 1, true)
      const last = Selection.findFrom(document.resolve(end), -1, true)
      const isWhole = first && last && $from.pos <= first.from && $to.pos >= last.to
      if (isWhole) add(position, position + node.nodeSize)
      return !isWhole
    }
    if (!checkIsCell(node) && !node.isTextblock) return true
    add(Math.max($from.pos, start), Math.min($to.pos, end))
    return false
  })
  return parts
}

/** A selection that reaches beyond one cell. Deleting it or typing over it must not take cells from a row. */
class CellsSelection extends TextSelection {
  override readonly ranges = getParts(this.$from, this.$to)

  override get $from() {
    return this.$anchor.min(this.$head)
  }
  override get $to() {
    return this.$anchor.max(this.$head)
  }
}

const findCell = ($position: ResolvedPos) => findParentNodeClosestToPos($position, checkIsCell)?.pos

/** Applies to selections by mouse, by keys and by undo. */
export const createCellsSelector = () =>
  new Plugin({
    appendTransaction(_, __, { selection, tr }) {
      const { $anchor, $head } = selection
      const isPlain = selection instanceof TextSelection && !(selection instanceof CellsSelection)
      if (!isPlain || findCell($anchor) === findCell($head)) return null
      return tr.setSelection(new CellsSelection($anchor, $head))
    },
  })
