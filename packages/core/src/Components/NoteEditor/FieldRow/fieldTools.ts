import type { NoteOrCardFieldId } from '@core/Models/Note'
import { ToolbarAction } from '@editor/Toolbar/ToolbarAction'

const IMAGE_ATTACHMENT_ACTIONS = [ToolbarAction.picture, ToolbarAction.canvas, ToolbarAction.imageOcclusion]
const HIDING_ACTIONS = [ToolbarAction.cloze, ToolbarAction.imageOcclusion]

/** Imported decks have their own field ids. */
export const checkIsFrontSide = (id: NoteOrCardFieldId) => id === 'front_side' || id === 'Front'
export const checkIsBackSide = (id: NoteOrCardFieldId) => id === 'back_side' || id === 'Back'

type Options = { fieldId: NoteOrCardFieldId; canAddImages: boolean; isReverseModeEnabled: boolean }

/** Tools that the field's texts can't have at all. */
export const getRemovedActions = (fieldId: NoteOrCardFieldId) =>
  checkIsBackSide(fieldId) ? [ToolbarAction.cloze] : []

/** The toolbar of a field. Clozes and masks are only for the front, and only without reverse mode. */
export function getFieldTools({ fieldId, canAddImages, isReverseModeEnabled }: Options) {
  const canHideParts = checkIsFrontSide(fieldId) && !isReverseModeEnabled
  return {
    disabledActions: [
      ...(canAddImages ? [] : IMAGE_ATTACHMENT_ACTIONS),
      ...(canHideParts ? [] : HIDING_ACTIONS),
    ],
    canHideParts,
    hiddenActions: checkIsBackSide(fieldId) ? [ToolbarAction.imageOcclusion] : [],
  }
}
