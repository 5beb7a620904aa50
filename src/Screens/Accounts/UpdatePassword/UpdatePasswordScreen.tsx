import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { UpdatePasswordView } from './UpdatePasswordView'

export default function UpdatePasswordScreen({
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'UpdatePassword'>) {
  return (
    <AccountScreen isTitleInBar>
      <UpdatePasswordView onSuccess={navigation.goBack} />
    </AccountScreen>
  )
}
