import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { useLeaveWarning } from '@core/Platform/LeaveWarning/useLeaveWarning'
import { useNavigation, usePreventRemove } from '@react-navigation/native'

/** Asks before the user leaves the screen, or in browsers the page, while something on it is unsaved. */
export function useAskBeforeLosing(isUnsaved: boolean) {
  const navigation = useNavigation()
  usePreventRemove(isUnsaved, ({ data: { action } }) =>
    showCloseConfirmationAlert(() => navigation.dispatch(action)),
  )
  useLeaveWarning(isUnsaved)
}
