import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** While active, dragging over the children selects none of their text. */
export function DisableTextSelection({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  return <View style={isActive && styles.unselectable}>{children}</View>
}

const styles = StyleSheet.create({ unselectable: { userSelect: 'none' } })
