import type { SettingsNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useDefaultScreenOptions } from '@app/App/Navigation/useDefaultScreenOptions'
import { I18n } from '@app/Localisation/I18n'
import { createStackNavigator } from '@react-navigation/stack'
import { SettingsScreen } from './SettingsScreen'

const Stack = createStackNavigator<SettingsNavigatorParams>()

export default function SettingsNavigator() {
  return (
    <Stack.Navigator screenOptions={useDefaultScreenOptions()}>
      <Stack.Screen
        name="SettingsRoot"
        component={SettingsScreen}
        options={{ title: I18n.t('ScreenTitles_Settings') }}
      />
    </Stack.Navigator>
  )
}
