import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { selectUser } from '@core/Store/Auth/AuthSelectors'
import { useUpdateUser } from '@core/Store/Auth/hooks/useUpdateUser'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useRef } from 'react'
import { AccountScreen } from '../Common/AccountScreen'
import { getUserNamePlaceholderForEmailAccount } from '../Common/getUserNamePlaceholderForEmailAccount'
import { useFinishEntry } from '../Common/useFinishEntry'
import { SignUpName } from './SignUpName'

type Props = StackScreenProps<HomeNavigatorParams, 'UpdateName'>

/**
 * The screens before this one are for users who are not signed in. Browsers and Android have a back button of their
 * own, which must not lead there.
 */
function useNoWayBack(navigation: Props['navigation']) {
  const isDone = useRef(false)
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (!isDone.current && ['GO_BACK', 'POP'].includes(event.data.action.type)) event.preventDefault()
      }),
    [navigation],
  )
  return isDone
}

export default function UpdateNameScreen({ navigation, route }: Props) {
  const user = useAppSelector(selectUser)
  const { updateUser, isUpdatingUser } = useUpdateUser()
  const isDone = useNoWayBack(navigation)
  const finishEntry = useFinishEntry(route.params?.returnTo)
  const save = (name: string, username: string) =>
    updateUser({ name, username }, () => {
      isDone.current = true
      finishEntry()
    })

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
