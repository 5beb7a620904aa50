import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { Wrapped24View } from '@core/Components/Wrapped24/Wrapped24View'
import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

export default function Wrapped24Screen({
  route,
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'Wrapped24'>) {
  return (
    <SafeAreaView style={styles.container}>
      <FocusAwareStatusBar barStyle="light-content" />
      <Wrapped24View isFromDebug={route.params?.isFromDebug} onClosePress={navigation.goBack} />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, paddingTop: 10, paddingHorizontal: 10, backgroundColor: '#121212' },
})
