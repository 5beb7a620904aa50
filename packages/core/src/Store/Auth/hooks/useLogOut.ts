import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useAppSelector } from '../../Utils/useAppSelector'
import { useRequest } from '../../Utils/useRequest'
import { logOutAction } from '../AuthActions'
import { selectUserProvider } from '../AuthSelectors'

export function useLogOut() {
  const provider = useAppSelector(selectUserProvider)
  const [sendLogOut, isLoggingOut] = useRequest(logOutAction)

  const logOut = (onLoggedOut: () => void) =>
    sendLogOut(
      {},
      {
        onSuccess() {
          AppAnalytics.getInstance().logEvent('user_logged_out', { option: provider })
          onLoggedOut()
        },
      },
    )
  return { logOut, isLoggingOut }
}
