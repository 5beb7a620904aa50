import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import type { StackScreenProps } from '@react-navigation/stack'
import { View } from 'react-native'
import { AccountScreen } from '../Common/AccountScreen'
import { createFormStyles } from '../Common/createFormStyles'
import { useFinishEntry } from '../Common/useFinishEntry'
import { SignIn } from './SignIn'

export default function LogInScreen({ navigation, route }: StackScreenProps<HomeNavigatorParams, 'LogIn'>) {
  const styles = useStyles(createFormStyles)
  const returnTo = route.params?.returnTo
  const finishEntry = useFinishEntry(returnTo)
  return (
    <AccountScreen>
      <View style={styles.container}>
        {/* In browsers the form has no title itself, since the get-started screen contains it too. */}
        {IS_WEB && (
          <NavigationBarLargeHeader title={CoreI18n.t('LogIn_signIn_title')} titleStyle={styles.title} />
        )}
        <SignIn
          onSignIn={finishEntry}
          onRequestSignUp={() => navigation.navigate('SignUpEmail', { returnTo })}
          onRequestResetPassword={email => navigation.navigate('ResetPassword', { email })}
        />
      </View>
    </AccountScreen>
  )
}
