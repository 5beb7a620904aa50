import type { Ref } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'

type Props = ViewProps & { isActive: boolean; ref?: Ref<View> }

/** While active, dragging or a click with Shift selects no text in the children. */
export function DisableTextSelection({ isActive, style, ...props }: Props) {
  return <View {...props} style={[style, isActive && styles.unselectable]} />
}

const styles = StyleSheet.create({ unselectable: { userSelect: 'none' } })
