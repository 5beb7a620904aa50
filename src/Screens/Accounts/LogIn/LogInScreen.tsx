import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { SignIn } from './SignIn'

export default function LogInScreen({ navigation, route }: StackScreenProps<HomeNavigatorParams, 'LogIn'>) {
  const onComplete = route.params?.onComplete
  return (
    <AccountScreen>
      <SignIn
        onSignIn={onComplete}
        onRequestSignUp={() => navigation.navigate('SignUpEmail', { onComplete })}
        onRequestResetPassword={email =>
          navigation.navigate('ResetPassword', { onComplete: navigation.goBack, email })
        }
      />
    </AccountScreen>
  )
}
