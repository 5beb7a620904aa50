import { findParentNodeClosestToPos } from '@tiptap/core'
import type { Node, ResolvedPos } from '@tiptap/pm/model'
import { Plugin, Selection, SelectionRange, TextSelection } from '@tiptap/pm/state'

const CELLS = ['td', 'th', 'caption', 'summary']

export const checkIsCell = ({ attrs }: Node) => CELLS.includes(attrs.tag)

/** The parts that can go without joining what remains: the text of each cell and line, and a table that is whole. */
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

/** Leads out of a cell. A row must not lose cells when this is deleted, or when something is written over it. */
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

/** However the selection came about: by mouse, by keys or by undoing. */
export const createCellsSelector = () =>
  new Plugin({
    appendTransaction(_, __, { selection, tr }) {
      const { $anchor, $head } = selection
      const isPlain = selection instanceof TextSelection && !(selection instanceof CellsSelection)
      if (!isPlain || findCell($anchor) === findCell($head)) return null
      return tr.setSelection(new CellsSelection($anchor, $head))
    },
  })
