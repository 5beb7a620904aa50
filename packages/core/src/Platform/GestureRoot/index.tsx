import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'
import type { GestureRoot as Contract } from './types'

const styles = StyleSheet.create({ fill: { flex: 1 } })

export const GestureRoot: Contract = ({ children }) => (
  <GestureHandlerRootView style={styles.fill}>
    <KeyboardProvider enabled={false} preload={false}>
      {children}
    </KeyboardProvider>
  </GestureHandlerRootView>
)
