import type { DecksNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useDefaultScreenOptions } from '@app/App/Navigation/useDefaultScreenOptions'
import { I18n } from '@app/Localisation/I18n'
import { createStackNavigator } from '@react-navigation/stack'
import { DecksScreen } from './DecksScreen'

const Stack = createStackNavigator<DecksNavigatorParams>()

export default function DecksNavigator() {
  return (
    <Stack.Navigator screenOptions={useDefaultScreenOptions()}>
      <Stack.Screen name="Root" component={DecksScreen} options={{ title: I18n.t('ScreenTitles_Decks') }} />
    </Stack.Navigator>
  )
}
