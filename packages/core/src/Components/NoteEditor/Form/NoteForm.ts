import type { NoteOrCardFieldId, NoteOrCardFields } from '@core/Models/Note'
import { generateUUID } from '@core/Platform/UUID'
import { createStore } from 'zustand/vanilla'
import type { FieldAttachmentsMap } from '../Attachments/fieldAttachments'
import { checkIsReverseModeAvailable } from '../Content/noteChecks'

export type NoteDraft = {
  fields: NoteOrCardFields
  attachments: FieldAttachmentsMap
  isReverseModeEnabled: boolean
}

export type NoteFormState = NoteDraft & {
  /** New for each note, so that late results do not change the next one. */
  contentID: string
  /** True until the service answers. */
  isSaving: boolean
  /** True after saving or deleting: the editor can close without a warning. */
  isSettled: boolean
}

export const getDraft = ({ state }: NoteForm): NoteDraft => ({
  fields: state.fields,
  attachments: state.attachments,
  isReverseModeEnabled: state.isReverseModeEnabled,
})

const createState = (draft: NoteDraft): NoteFormState => ({
  ...draft,
  contentID: generateUUID(),
  isSaving: false,
  isSettled: false,
})

/** The state of the note in the editor, shared by the screen and its uploads. */
export class NoteForm {
  readonly store

  constructor(draft: NoteDraft) {
    this.store = createStore<NoteFormState>(() => createState(draft))
  }

  get state() {
    return this.store.getState()
  }

  reset(draft: NoteDraft) {
    this.store.setState(createState(draft))
  }

  /** For the next note. */
  clear() {
    const { fields, isReverseModeEnabled } = this.state
    const emptyFields = Object.fromEntries(Object.keys(fields).map(id => [id, '']))
    this.reset({ fields: emptyFields, attachments: {}, isReverseModeEnabled })
  }

  setField(fieldId: NoteOrCardFieldId, html: string) {
    this.change(({ fields }) => ({ fields: { ...fields, [fieldId]: html } }))
  }

  changeAttachments(change: (map: FieldAttachmentsMap) => FieldAttachmentsMap) {
    this.change(({ attachments }) => ({ attachments: change(attachments) }))
  }

  setReverseMode(isReverseModeEnabled: boolean) {
    this.change(() => ({ isReverseModeEnabled }))
  }

  setSaving(isSaving: boolean) {
    this.store.setState({ isSaving })
  }

  settle() {
    this.store.setState({ isSettled: true })
  }

  /** The first cloze or mask turns reverse mode off; removing it does not turn it on again. */
  private change(getChanges: (state: NoteFormState) => Partial<NoteDraft>) {
    this.store.setState(state => {
      const next = { ...state, ...getChanges(state) }
      return {
        ...next,
        isReverseModeEnabled: next.isReverseModeEnabled && checkIsReverseModeAvailable(next),
      }
    })
  }
}
