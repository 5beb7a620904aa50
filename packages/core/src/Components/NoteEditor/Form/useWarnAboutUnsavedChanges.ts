import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { useEffect } from 'react'
import { useStore } from 'zustand'
import type { NoteForm, NoteFormState } from './NoteForm'

/** Text that nobody has saved must not go with the page. */
export function useWarnAboutUnsavedChanges(
  form: NoteForm,
  checkHasChanged: (state: NoteFormState) => boolean,
) {
  const hasChanged = useStore(form.store, checkHasChanged)
  useEffect(() => (hasChanged ? LeaveWarning.listen() : undefined), [hasChanged])
}
