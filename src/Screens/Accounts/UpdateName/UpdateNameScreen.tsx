import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { selectUser } from '@core/Store/Auth/AuthSelectors'
import { useUpdateUser } from '@core/Store/Auth/hooks/useUpdateUser'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { getUserNamePlaceholderForEmailAccount } from './getUserNamePlaceholderForEmailAccount'
import { SignUpName } from './SignUpName'

export default function UpdateNameScreen({ route }: StackScreenProps<HomeNavigatorParams, 'UpdateName'>) {
  const user = useAppSelector(selectUser)
  const { updateUser, isUpdatingUser } = useUpdateUser()
  const save = (name: string, username: string) => {
    const onComplete = (error?: Error) => (error ? Alert.showError(error) : route.params.onComplete())
    updateUser({ name, username, onComplete })
  }

  return (
    <AccountScreen>
      <SignUpName
        onContinue={save}
        currentName={getUserNamePlaceholderForEmailAccount(user ?? {})}
        currentUsername={user?.username}
        isLoading={isUpdatingUser}
      />
    </AccountScreen>
  )
}
