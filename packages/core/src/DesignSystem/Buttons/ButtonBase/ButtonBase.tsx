import { StyleSheet, View } from 'react-native'
import { DISABLED_OPACITY } from '../constants'
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity'
import { Backdrop } from './Backdrop'

export type ButtonBaseProps = Omit<TouchableOpacityProps, 'backdrop'> & {
  /** For buttons that have a disabled colour of their own. */
  skipDisabledOpacity?: boolean
  /** An opaque plate behind the button, for places where content moves beneath it. */
  withBackdrop?: boolean
  /** Takes the free space of its row. */
  flexOne?: boolean
}

/** What text, icon and link buttons rest on. */
export function ButtonBase(props: ButtonBaseProps) {
  const { skipDisabledOpacity, withBackdrop, flexOne, containerStyle, style, ...rest } = props
  const isDimmed = props.isDisabled && !skipDisabledOpacity
  const placement = [flexOne && styles.flexOne, containerStyle]
  const button = (
    <TouchableOpacity
      isPressInScaleEnabled
      {...rest}
      containerStyle={withBackdrop ? undefined : placement}
      style={[style, isDimmed && styles.dimmed]}
    />
  )
  if (!withBackdrop) return button

  // The plate fills its parent, so the button needs one of its own.
  const buttonStyle = StyleSheet.flatten(style) ?? {}
  return (
    <View style={[{ alignSelf: buttonStyle.alignSelf }, placement]}>
      <Backdrop buttonStyle={buttonStyle} />
      {button}
    </View>
  )
}

const styles = StyleSheet.create({
  flexOne: { flex: 1 },
  dimmed: { opacity: DISABLED_OPACITY },
})
