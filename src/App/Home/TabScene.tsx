import { useIsFocused, useNavigation } from '@react-navigation/native'
import { type ReactNode, useLayoutEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'

/** The other tabs stay mounted below the open one. In browsers the Tab key would still reach them. */
export function TabScene({ title, children }: { title: string | undefined; children: ReactNode }) {
  const isFocused = useIsFocused()
  const home = useNavigation().getParent()
  // Screen readers call the screen with the tabs by the open one.
  useLayoutEffect(() => {
    if (isFocused) home?.setOptions({ title })
  }, [home, isFocused, title])
  const shield: object = Platform.OS === 'web' ? { inert: !isFocused } : {}
  return (
    <View {...shield} style={styles.scene}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ scene: { flex: 1 } })
