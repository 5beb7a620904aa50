import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useAppSelectorUnwrapped } from '../../Utils/useAppSelectorUnwrapped'
import { useRequest } from '../../Utils/useRequest'
import { deleteAccountAction } from '../AuthActions'
import { selectUserProvider } from '../AuthSelectors'

/** Deletes the account without a confirmation, which the screens show first. */
export function useDeleteAccount() {
  const [sendDeletion, isDeletingAccount] = useRequest(deleteAccountAction)
  const option = useAppSelectorUnwrapped(selectUserProvider)

  const deleteAccount = (onDeleted: () => void) =>
    sendDeletion(
      {},
      {
        onSuccess() {
          AppAnalytics.getInstance().logEvent('delete_account', { option })
          onDeleted()
        },
      },
    )
  return { deleteAccount, isDeletingAccount }
}
