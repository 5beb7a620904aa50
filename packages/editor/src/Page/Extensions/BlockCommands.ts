import { type CommandProps, extensions, getNodeType } from '@tiptap/core'
import type { NodeType } from '@tiptap/pm/model'
import { AllSelection, TextSelection } from '@tiptap/pm/state'
import { CellsSelection, checkIsCell } from './CellsSelection'
import { checkIsInCell } from './KeptTable'

function selectTextOfAll({ tr }: CommandProps) {
  const { selection } = tr
  if (selection instanceof AllSelection) {
    tr.setSelection(TextSelection.between(selection.$from, selection.$to))
  }
  return true
}

/** Several lines become one block of code, and not one each. */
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
      /** Runs when all text is deleted. The only cell of a table would become a plain line in its row. */
      clearNodes: () => props => !checkIsInCell(props) && clearNodes()(props),
      /** Ctrl and A select more than the text of a list: it would get another list around it instead of ending. */
      toggleList:
        (...options) =>
        props =>
          !checkIsInCell(props) &&
          !(props.state.selection instanceof CellsSelection) &&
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
