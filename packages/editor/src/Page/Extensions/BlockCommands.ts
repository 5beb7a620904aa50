import { type CommandProps, extensions } from '@tiptap/core'
import { AllSelection, TextSelection } from '@tiptap/pm/state'
import { checkIsInCell } from './KeptTable'

function selectTextOfAll({ tr }: CommandProps) {
  const { selection } = tr
  if (selection instanceof AllSelection) {
    tr.setSelection(TextSelection.between(selection.$from, selection.$to))
  }
  return true
}

export const BlockCommands = extensions.Commands.extend({
  name: 'blockCommands',
  addCommands() {
    const { toggleList, setNode } = this.parent?.() ?? {}
    if (!toggleList || !setNode) return {}
    return {
      /** Ctrl and A select more than the text of a list: it would get another list around it instead of ending. */
      toggleList:
        (...options) =>
        props =>
          !checkIsInCell(props) &&
          props
            .chain()
            .command(selectTextOfAll)
            .command(toggleList(...options))
            .run(),
      setNode:
        (...options) =>
        props =>
          !checkIsInCell(props) && setNode(...options)(props),
    }
  },
})
