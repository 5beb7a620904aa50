import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { UpdatePasswordView } from './UpdatePasswordView'

export default function UpdatePasswordScreen({
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'UpdatePassword'>) {
  const leave = () => {
    // Whoever has left meanwhile stays where they are.
    if (navigation.isFocused()) navigation.goBack()
  }
  return (
    <AccountScreen isTitleInBar>
      <UpdatePasswordView onSuccess={leave} />
    </AccountScreen>
  )
}
