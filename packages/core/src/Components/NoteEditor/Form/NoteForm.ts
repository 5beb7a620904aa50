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
  /** New with every note: what comes late must not reach the next one. */
  contentID: string
  /** Until the service has answered. */
  isSaving: boolean
  /** Saved or deleted: nothing is lost when its editor closes. */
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

/** The note that is being written, for its screen and for the uploads that go on beside it. */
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

  /** Reverse mode goes off with the first hidden part, and stays off when that part goes again. */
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
