import type { Ref } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'

type Props = ViewProps & { isActive: boolean; ref?: Ref<View> }

/** While active, dragging over the children, or a click with Shift, selects none of their text. */
export function DisableTextSelection({ isActive, style, ...props }: Props) {
  return <View {...props} style={[style, isActive && styles.unselectable]} />
}

const styles = StyleSheet.create({ unselectable: { userSelect: 'none' } })
