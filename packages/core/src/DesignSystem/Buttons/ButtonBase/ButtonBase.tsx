import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { useBoolean } from '../../Hooks/useBoolean'
import { ShortcutTooltip } from '../../ShortcutTooltip/ShortcutTooltip'
import type { TooltipProps } from '../../Tooltip/Tooltip'
import { DISABLED_OPACITY } from '../constants'
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity'
import { Backdrop } from './Backdrop'

export type ButtonBaseProps = Omit<TouchableOpacityProps, 'backdrop'> & {
  /** For buttons with their own disabled colour. */
  skipDisabledOpacity?: boolean
  /** Adds an opaque plate behind the button, for places where content moves below it. */
  withBackdrop?: boolean
  /** Fills the free space of its row. */
  flexOne?: boolean
  /** The placement of the hint about the shortcut. */
  shortcutPlacement?: TooltipProps['placement']
  shortcutAdjustAnchorLayout?: TooltipProps['adjustAnchorLayout']
}

/** The base of text, icon and link buttons. */
export function ButtonBase(props: ButtonBaseProps) {
  const { skipDisabledOpacity, withBackdrop, flexOne, containerStyle, style, children, ...rest } = props
  const { shortcutPlacement, shortcutAdjustAnchorLayout, onPress, onHoverIn, onHoverOut, ...touchableProps } =
    rest
  const [isHintVisible, showHint, hideHint] = useBoolean()

  const isDimmed = props.isDisabled && !skipDisabledOpacity
  const placement = [flexOne && styles.flexOne, containerStyle]
  const button = (
    <TouchableOpacity
      isPressInScaleEnabled
      {...touchableProps}
      onPress={
        onPress &&
        (() => {
          hideHint()
          onPress()
        })
      }
      onHoverIn={() => {
        showHint()
        onHoverIn?.()
      }}
      onHoverOut={() => {
        hideHint()
        onHoverOut?.()
      }}
      containerStyle={withBackdrop ? undefined : placement}
      style={[style, isDimmed && styles.dimmed]}
    >
      {children}
      {IS_WEB && props.shortcutType && (
        <ShortcutTooltip
          shortcutType={props.shortcutType}
          isVisible={isHintVisible}
          placement={shortcutPlacement}
          adjustAnchorLayout={shortcutAdjustAnchorLayout}
          anchorStyle={StyleSheet.absoluteFill}
        />
      )}
    </TouchableOpacity>
  )
  if (!withBackdrop) return button

  // The plate fills its parent, so the button needs its own wrapper.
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
  dimmed: {
    opacity: DISABLED_OPACITY,
    // Otherwise Chromium may draw the corners around a faded round button.
    ...(IS_WEB && { willChange: 'opacity' }),
  },
})
