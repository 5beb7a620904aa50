import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { UpdatePasswordView } from './UpdatePasswordView'

export default function UpdatePasswordScreen({
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'UpdatePassword'>) {
  const leave = () => {
    // The user may have left the screen meanwhile.
    if (navigation.isFocused()) navigation.goBack()
  }
  return (
    <AccountScreen isTitleInBar>
      <UpdatePasswordView onSuccess={leave} />
    </AccountScreen>
  )
}
