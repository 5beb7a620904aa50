import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useResetPassword } from '@core/Store/Auth/hooks/useResetPassword'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { ResetPasswordView } from './ResetPasswordView'

export default function ResetPasswordScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'ResetPassword'>) {
  const { resetPassword, isResettingPassword } = useResetPassword(navigation.goBack)
  return (
    <AccountScreen>
      <ResetPasswordView
        initialEmail={route.params.email}
        isLoading={isResettingPassword}
        onRequestResetPassword={address => resetPassword(address)}
      />
    </AccountScreen>
  )
}
