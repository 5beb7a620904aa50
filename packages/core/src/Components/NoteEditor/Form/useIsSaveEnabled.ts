import type { DeckTemplateField } from '@core/Models/DeckTemplate'
import { useStore } from 'zustand'
import { checkIsCardOrNoteEditingCTAEnabled } from '../Content/noteChecks'
import type { NoteForm } from './NoteForm'

export const useIsSaveEnabled = (form: NoteForm, templateFields: readonly DeckTemplateField[]) =>
  useStore(form.store, state => checkIsCardOrNoteEditingCTAEnabled(templateFields, state))
