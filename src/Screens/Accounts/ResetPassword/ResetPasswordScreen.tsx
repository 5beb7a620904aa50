import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useResetPassword } from '@core/Store/Auth/hooks/useResetPassword'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { ResetPasswordView } from './ResetPasswordView'

export default function ResetPasswordScreen({
  route,
}: StackScreenProps<HomeNavigatorParams, 'ResetPassword'>) {
  const { onComplete, email } = route.params
  const { resetPassword, isResettingPassword } = useResetPassword(onComplete)
  return (
    <AccountScreen>
      <ResetPasswordView
        initialEmail={email}
        isLoading={isResettingPassword}
        onRequestResetPassword={address => resetPassword(address)}
      />
    </AccountScreen>
  )
}
