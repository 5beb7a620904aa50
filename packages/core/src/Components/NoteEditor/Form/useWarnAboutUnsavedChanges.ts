import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { useStore } from 'zustand'
import type { NoteForm, NoteFormState } from './NoteForm'

/** Text that nobody has saved goes neither with the page nor with the screen before one has agreed. */
export function useWarnAboutUnsavedChanges(
  form: NoteForm,
  checkHasChanged: (state: NoteFormState) => boolean,
) {
  const navigation = useContext(NavigationContext)
  const checkIsUnsaved = (state: NoteFormState) => !state.isSettled && checkHasChanged(state)
  const isUnsaved = useStore(form.store, checkIsUnsaved)
  useEffect(() => (isUnsaved ? LeaveWarning.listen() : undefined), [isUnsaved])

  const askBeforeRemove = useLatestCallback(
    (event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
      if (!checkIsUnsaved(form.state)) return
      event.preventDefault()
      showCloseConfirmationAlert(() => navigation?.dispatch(event.data.action))
    },
  )
  useEffect(() => navigation?.addListener('beforeRemove', askBeforeRemove), [navigation, askBeforeRemove])
}
