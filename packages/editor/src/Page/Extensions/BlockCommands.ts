import { type CommandProps, extensions, getNodeType } from '@tiptap/core'
import type { NodeType } from '@tiptap/pm/model'
import { AllSelection, TextSelection } from '@tiptap/pm/state'
import { checkIsCell } from './CellsSelection'
import { checkIsInCell } from './KeptTable'

function selectTextOfAll({ tr }: CommandProps) {
  const { selection } = tr
  if (selection instanceof AllSelection) {
    tr.setSelection(TextSelection.between(selection.$from, selection.$to))
  }
  return true
}

/** "Select all" can include table cells. */
function checkHasCells({ tr }: CommandProps) {
  let hasCells = false
  tr.doc.nodesBetween(tr.selection.from, tr.selection.to, node => {
    hasCells ||= checkIsCell(node)
  })
  return hasCells
}

/** The selected lines become one block of code, not one block each. */
function joinLines({ tr }: CommandProps, code: NodeType) {
  const { $from, $to } = tr.selection
  if ($from.sameParent($to) || checkIsCell($to.parent)) return
  const range = $from.blockRange($to, parent => parent.type.contentMatch.matchType(code) !== null)
  if (!range) return
  const text = tr.doc.textBetween(range.start, range.end, '\n', '\n')
  const start = range.start + 1
  tr.replaceWith(range.start, range.end, code.create(null, text ? code.schema.text(text) : null))
  tr.setSelection(TextSelection.create(tr.doc, start, start + text.length))
}

export const BlockCommands = extensions.Commands.extend({
  name: 'blockCommands',
  addCommands() {
    const { clearNodes, toggleList, setNode } = this.parent?.() ?? {}
    if (!clearNodes || !toggleList || !setNode) return {}
    return {
      /** The editor runs this when all text is deleted or becomes a heading. Cells would become plain lines. */
      clearNodes: () => props => !checkHasCells(props) && clearNodes()(props),
      /** "Select all" reaches beyond the text of a list: the list would get another one around it instead of ending. */
      toggleList:
        (...options) =>
        props =>
          !checkHasCells(props) &&
          props
            .chain()
            .command(selectTextOfAll)
            .command(toggleList(...options))
            .run(),
      setNode:
        (...options) =>
        props => {
          if (checkIsInCell(props)) return false
          const type = getNodeType(options[0], props.state.schema)
          if (type.spec.code && selectTextOfAll(props)) joinLines(props, type)
          return setNode(...options)(props)
        },
    }
  },
})
