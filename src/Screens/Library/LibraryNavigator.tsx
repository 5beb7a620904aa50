import type { LibraryNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useDefaultScreenOptions } from '@app/App/Navigation/useDefaultScreenOptions'
import { I18n } from '@app/Localisation/I18n'
import { createStackNavigator } from '@react-navigation/stack'
import { LibraryScreen } from './LibraryScreen'

const Stack = createStackNavigator<LibraryNavigatorParams>()

export default function LibraryNavigator() {
  return (
    <Stack.Navigator screenOptions={useDefaultScreenOptions()}>
      <Stack.Screen
        name="LibraryRoot"
        component={LibraryScreen}
        options={{ title: I18n.t('ScreenTitles_Library'), headerShown: false }}
      />
    </Stack.Navigator>
  )
}
