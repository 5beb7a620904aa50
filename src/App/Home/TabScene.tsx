import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'

/** The other tabs stay mounted below the open one. In browsers the Tab key would still reach them. */
export function TabScene({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused()
  const shield: object = Platform.OS === 'web' ? { inert: !isFocused } : {}
  return (
    <View {...shield} style={styles.scene}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ scene: { flex: 1 } })
