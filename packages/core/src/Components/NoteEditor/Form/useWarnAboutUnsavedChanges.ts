import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef } from 'react'
import { useStore } from 'zustand'
import type { NoteForm, NoteFormState } from './NoteForm'

type RemoveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>

/**
 * Asks before unsaved text is lost, whether the user closes the page, the screen or the editor. Returns the function
 * that closes the editor.
 */
export function useWarnAboutUnsavedChanges(
  form: NoteForm,
  checkHasChanged: (state: NoteFormState) => boolean,
  onClose: () => void,
) {
  const navigation = useContext(NavigationContext)
  const checkIsUnsaved = (state: NoteFormState) => !state.isSettled && checkHasChanged(state)
  const isUnsaved = useStore(form.store, checkIsUnsaved)
  const isAsking = useRef(false)
  useEffect(() => {
    const forget = () => {
      isAsking.current = false
    }
    Alert.addListener('onClose', forget)
    return () => Alert.removeListener('onClose', forget)
  }, [])
  useEffect(() => {
    if (!isUnsaved) return
    const stopWarning = LeaveWarning.listen()
    return () => {
      stopWarning()
      // The note was saved while the alert was open. A late "yes" would close the screen below, such as a study
      // session.
      if (isAsking.current) Alert.closeActiveAlert()
    }
  }, [isUnsaved])

  const confirm = (leave: () => void) => {
    isAsking.current = true
    showCloseConfirmationAlert(() => {
      isAsking.current = false
      form.settle()
      leave()
    })
  }

  const askBeforeRemove = useLatestCallback((event: RemoveEvent) => {
    if (!checkIsUnsaved(form.state)) return
    event.preventDefault()
    confirm(() => navigation?.dispatch(event.data.action))
  })
  useEffect(() => navigation?.addListener('beforeRemove', askBeforeRemove), [navigation, askBeforeRemove])

  return useLatestCallback(() => (checkIsUnsaved(form.state) ? confirm(onClose) : onClose()))
}
