import { type CommandProps, extensions } from '@tiptap/core'
import { AllSelection, TextSelection } from '@tiptap/pm/state'

function selectTextOfAll({ tr }: CommandProps) {
  const { selection } = tr
  if (selection instanceof AllSelection) {
    tr.setSelection(TextSelection.between(selection.$from, selection.$to))
  }
  return true
}

/** Ctrl and A select more than the text of a list: it would get another list around it instead of ending. */
export const ListToggle = extensions.Commands.extend({
  name: 'listToggle',
  addCommands() {
    const toggleList = this.parent?.().toggleList
    if (!toggleList) return {}
    return {
      toggleList:
        (...options) =>
        ({ chain }) =>
          chain()
            .command(selectTextOfAll)
            .command(toggleList(...options))
            .run(),
    }
  },
})
