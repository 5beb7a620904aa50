import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'

/** Asks before the user leaves the screen, or in browsers the page, while something on it is unsaved. */
export function useAskBeforeLosing(isUnsaved: boolean) {
  const navigation = useNavigation()
  usePreventRemove(isUnsaved, ({ data: { action } }) =>
    showCloseConfirmationAlert(() => navigation.dispatch(action)),
  )
  useEffect(() => (isUnsaved ? LeaveWarning.listen() : undefined), [isUnsaved])
}
