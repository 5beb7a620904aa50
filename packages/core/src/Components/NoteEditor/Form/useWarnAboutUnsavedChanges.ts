import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { useStore } from 'zustand'
import type { NoteForm, NoteFormState } from './NoteForm'

type RemoveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>

/**
 * Text that nobody has saved goes neither with the page nor with the screen before one has agreed. Returns
 * how to close the editor, which asks as well.
 */
export function useWarnAboutUnsavedChanges(
  form: NoteForm,
  checkHasChanged: (state: NoteFormState) => boolean,
  onClose: () => void,
) {
  const navigation = useContext(NavigationContext)
  const checkIsUnsaved = (state: NoteFormState) => !state.isSettled && checkHasChanged(state)
  const isUnsaved = useStore(form.store, checkIsUnsaved)
  useEffect(() => (isUnsaved ? LeaveWarning.listen() : undefined), [isUnsaved])

  const confirm = (leave: () => void) =>
    showCloseConfirmationAlert(() => {
      form.settle()
      leave()
    })

  const askBeforeRemove = useLatestCallback((event: RemoveEvent) => {
    if (!checkIsUnsaved(form.state)) return
    event.preventDefault()
    confirm(() => navigation?.dispatch(event.data.action))
  })
  useEffect(() => navigation?.addListener('beforeRemove', askBeforeRemove), [navigation, askBeforeRemove])

  return useLatestCallback(() => (checkIsUnsaved(form.state) ? confirm(onClose) : onClose()))
}
