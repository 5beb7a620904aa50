import { IS_WEB } from '@core/Platform/Flags'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useIsScreenReaderOn } from '@core/Platform/ScreenReader'
import { HapticFeedback, type HapticFeedbackType } from '@core/Services/HapticFeedback/HapticFeedback'
import { type ReactNode, type Ref, useState } from 'react'
import type { Insets, LayoutChangeEvent, StyleProp, View, ViewProps, ViewStyle } from 'react-native'
import type { ShortcutScopeKey } from '../../KeyboardShortcuts/ShortcutScopeKey'
import type { ShortcutType } from '../../KeyboardShortcuts/ShortcutType'
import { useTheme } from '../../Themes/useTheme'
import { getFocusRing } from '../../Tokens/outlines'
import { DEFAULT_ACTIVE_OPACITY, DEFAULT_PRESSED_SCALE, HOVERED_OPACITY, TIMING_CONFIG } from '../constants'
import { getPressedScale } from './getPressedScale'
import { getSpacePressProps } from './getSpacePressProps'
import { PressSurface } from './PressSurface'
import { ShortcutBinding } from './ShortcutBinding'
import { useButtonRole } from './useButtonRole'

export type TouchableOpacityProps = Omit<ViewProps, 'style' | 'children' | 'hitSlop'> & {
  ref?: Ref<View>
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Applied before `style`. */
  containerStyle?: StyleProp<ViewStyle>
  onPress?: () => void
  onPressIn?: () => void
  onPressOut?: () => void
  onLongPress?: () => void
  /** Milliseconds. */
  delayLongPress?: number
  onHoverIn?: () => void
  onHoverOut?: () => void
  hitSlop?: number | Insets
  isDisabled?: boolean
  activeOpacity?: number
  hoveredOpacity?: number
  /** Shrinks by some points of its width when pressed. */
  isPressInScaleEnabled?: boolean
  /** Drawn just before the touchable, and not shrunk with it. */
  backdrop?: ReactNode
  hapticFeedbackType?: HapticFeedbackType
  shortcutType?: ShortcutType
  shortcutScopes?: ShortcutScopeKey | readonly ShortcutScopeKey[]
  /** The shortcut also answers a hardware keyboard of a phone. */
  isNativeShortcutEnabled?: boolean
  /** What it means, for screen readers, when it shows no text. */
  spokenName?: string
  /** Takes its presses from the gesture system, for places where gestures compete. */
  isGestureTouchable?: boolean
}

/** The one pressable from which all others are made. */
export function TouchableOpacity(props: TouchableOpacityProps) {
  const {
    ref,
    style,
    containerStyle,
    onPress,
    onPressIn,
    onPressOut,
    onHoverIn,
    onHoverOut,
    onLayout,
    isDisabled = false,
    activeOpacity = DEFAULT_ACTIVE_OPACITY,
    hoveredOpacity = activeOpacity === 1 ? 1 : HOVERED_OPACITY,
    isPressInScaleEnabled = false,
    backdrop,
    hapticFeedbackType,
    shortcutType,
    shortcutScopes,
    isNativeShortcutEnabled,
    isGestureTouchable = false,
    accessibilityLabel,
    testID,
    role,
    'aria-label': ariaLabel,
    spokenName = ariaLabel,
    'aria-selected': isSelected,
    ...rest
  } = props
  const { colors } = useTheme()
  const isMotionReduced = useReducedMotion()
  const isReadOut = useIsScreenReaderOn()
  const [isPressed, setIsPressed] = useState(false)
  const [isHovered, setIsHovered] = useState(false)
  const [pressedScale, setPressedScale] = useState(DEFAULT_PRESSED_SCALE)
  const isPressable = onPress !== undefined || rest.onLongPress !== undefined
  // An icon with nothing to do for now, such as undo before the first answer, still is a button.
  const isIdleButton = isDisabled && spokenName !== undefined
  const roleProps = useButtonRole(role, isPressable || isIdleButton, ref)

  // In a browser a button is pressed; tabs and the like are selected.
  const selection =
    IS_WEB && role === undefined ? { 'aria-pressed': isSelected } : { 'aria-selected': isSelected }

  const press = () => {
    if (hapticFeedbackType) HapticFeedback.trigger(hapticFeedbackType)
    onPress?.()
  }
  const measure = (event: LayoutChangeEvent) => {
    if (isPressInScaleEnabled) setPressedScale(getPressedScale(event.nativeEvent.layout.width))
    onLayout?.(event)
  }

  const isActive = isPressed && !isDisabled
  return (
    <>
      {backdrop}
      {shortcutType && onPress && (
        <ShortcutBinding
          type={shortcutType}
          scopes={shortcutScopes}
          isNativeShortcutEnabled={isNativeShortcutEnabled}
          isDisabled={isDisabled}
          onPress={onPress}
        />
      )}
      <PressSurface
        {...selection}
        {...rest}
        isGestureTouchable={isGestureTouchable}
        {...roleProps}
        {...(isPressable && !isDisabled && getSpacePressProps(role, press))}
        // The labels are identifiers, by which tests find the controls of phones. People hear the name or the content.
        accessibilityLabel={ariaLabel ?? (isReadOut ? spokenName : accessibilityLabel)}
        testID={testID ?? (isReadOut ? accessibilityLabel : undefined)}
        disabled={isDisabled}
        onPress={press}
        onPressIn={() => {
          setIsPressed(true)
          onPressIn?.()
        }}
        onPressOut={() => {
          onPressOut?.()
          setIsPressed(false)
        }}
        onHoverIn={() => {
          setIsHovered(true)
          onHoverIn?.()
        }}
        onHoverOut={() => {
          setIsHovered(false)
          onHoverOut?.()
        }}
        // A browser lays the page out for every view that asks, and lists hold hundreds.
        onLayout={isPressInScaleEnabled || onLayout ? measure : undefined}
        style={[
          getFocusRing(colors),
          containerStyle,
          style,
          isHovered && !isDisabled && { opacity: hoveredOpacity },
          isActive && { opacity: activeOpacity },
          {
            transform: [{ scale: isActive && !isMotionReduced ? pressedScale : 1 }],
            transitionProperty: ['transform', 'opacity'],
            transitionDuration: TIMING_CONFIG.duration,
            // A short tap must be seen as well.
            transitionDelay: [isActive ? 0 : TIMING_CONFIG.duration, 0],
          },
        ]}
      />
    </>
  )
}
