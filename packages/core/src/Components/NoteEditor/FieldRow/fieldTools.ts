import type { NoteOrCardFieldId } from '@core/Models/Note'
import { ToolbarAction } from '@editor/Toolbar/ToolbarAction'

const IMAGE_ATTACHMENT_ACTIONS = [ToolbarAction.picture, ToolbarAction.canvas, ToolbarAction.imageOcclusion]
const HIDING_ACTIONS = [ToolbarAction.cloze, ToolbarAction.imageOcclusion]

/** Imported decks name their fields in their own way. */
export const checkIsFrontSide = (id: NoteOrCardFieldId) => id === 'front_side' || id === 'Front'
export const checkIsBackSide = (id: NoteOrCardFieldId) => id === 'back_side' || id === 'Back'

type Options = { fieldId: NoteOrCardFieldId; canAddImages: boolean; isReverseModeEnabled: boolean }

/** What the toolbar offers for a field. Only a front side hides parts of itself, and only without a reverse. */
export function getFieldTools({ fieldId, canAddImages, isReverseModeEnabled }: Options) {
  const canHideParts = checkIsFrontSide(fieldId) && !isReverseModeEnabled
  const isBack = checkIsBackSide(fieldId)
  return {
    disabledActions: [
      ...(canAddImages ? [] : IMAGE_ATTACHMENT_ACTIONS),
      ...(canHideParts ? [] : HIDING_ACTIONS),
    ],
    canHideParts,
    hiddenActions: isBack ? [ToolbarAction.imageOcclusion] : [],
    removedActions: isBack ? [ToolbarAction.cloze] : [],
  }
}
