import { Alert } from '@core/DesignSystem/Alert/Alert'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelectorUnwrapped } from '../../Utils/useAppSelectorUnwrapped'
import { deleteAccountAction } from '../AuthActions'
import { selectUserProvider } from '../AuthSelectors'

/** Deletes at once: the screens ask first. */
export function useDeleteAccount() {
  const dispatch = useAppDispatch()
  const option = useAppSelectorUnwrapped(selectUserProvider)

  const deleteAccount = (onDeleted: () => void) => {
    const onComplete = (error?: Error) => {
      if (error) return Alert.showError(error)
      AppAnalytics.getInstance().logEvent('delete_account', { option })
      onDeleted()
    }
    dispatch(deleteAccountAction({ onComplete }))
  }
  return { deleteAccount }
}
