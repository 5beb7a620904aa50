import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type ReactNode, type RefObject, useState } from 'react'
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { useAnchorLayout } from '../Anchor/useAnchorLayout'
import { useIsScreenFocused } from '../Hooks/useIsScreenFocused'
import { FocusLoop } from '../Layers/FocusLoop'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { useOutsidePress } from '../Layers/useOutsidePress'
import { Portal } from '../Portal/Portal'
import type { StyleContext } from '../Themes/StyleContext'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { Radius } from '../Tokens/Radius'
import type { ThemeShadows } from '../Tokens/Shadows'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { getPopoverPlacement, type HorizontalAlignment, type VerticalAlignment } from './getPopoverPlacement'

const WIDTHS = { small: { min: 200, max: 280 }, medium: { min: 280, max: 360 } }

const APPEARANCE = {
  from: { opacity: 0, transform: [{ scale: 0.96 }] },
  to: { opacity: 1, transform: [{ scale: 1 }] },
}

const createStyles =
  (size: PopoverSize | undefined, backgroundType: 'surface' | 'raised', shadow: keyof ThemeShadows) =>
  ({ colors, shadows, width }: StyleContext) => {
    const widest = width - 2 * Spacing.Two
    return {
      ...StyleSheet.create({
        layer: { ...StyleSheet.absoluteFill, zIndex: ZIndex.three },
        outside: { cursor: 'auto' },
        panel: {
          position: 'absolute',
          minWidth: size && Math.min(WIDTHS[size].min, widest),
          maxWidth: size ? Math.min(WIDTHS[size].max, widest) : widest,
          borderRadius: Radius.L,
          backgroundColor: backgroundType === 'surface' ? colors.system.surface : colors.system.raisedSurface,
          ...shadows[shadow],
        },
        unplaced: { opacity: 0 },
      }),
      ...createMotionStyles({
        appearing: {
          animationName: APPEARANCE,
          animationDuration: 120,
          animationTimingFunction: 'ease-out',
        },
      }),
    }
  }

export type PopoverSize = 'small' | 'medium'

type Props = {
  /** From `useAnchorRef`, attached to an `Anchor` or a view. */
  anchorRef: RefObject<View | null>
  verticalAlignment?: VerticalAlignment
  /** The side towards which the panel extends. */
  horizontalAlignment?: HorizontalAlignment
  anchorVerticalOffset?: number
  anchorHorizontalOffset?: number
  /** By default as wide as its content. */
  size?: PopoverSize
  backgroundType?: 'surface' | 'raised'
  shadowToken?: keyof ThemeShadows
  contentStyle?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  /** Called for a press outside, Escape and the back button. */
  onClose?: () => void
  children: ReactNode
}

/** A panel beside its anchor, open while it is mounted and its screen is in front. */
export function Popover(props: Props) {
  const { size, backgroundType = 'raised', shadowToken = 'medium', onClose } = props
  const styles = useStylesArgs(createStyles, [size, backgroundType, shadowToken])
  const window = useWindowDimensions()
  const isMotionReduced = useReducedMotion()
  const isVisible = useIsScreenFocused()
  const viewRef = useLayer(isVisible, LayerLevel.popover, onClose)
  const pressOutside = useOutsidePress(true, onClose)
  const anchor = useAnchorLayout(props.anchorRef)
  const [content, setContent] = useState<{ width: number; height: number }>()

  const placement =
    anchor && content
      ? getPopoverPlacement({
          anchor,
          content,
          window,
          verticalAlignment: props.verticalAlignment,
          horizontalAlignment: props.horizontalAlignment,
          verticalOffset: props.anchorVerticalOffset,
          horizontalOffset: props.anchorHorizontalOffset,
        })
      : undefined

  if (!isVisible) return null
  return (
    <Portal id="popover_portal">
      <View style={styles.layer}>
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.outside]}
          onPress={pressOutside}
        />
        <FocusLoop viewRef={viewRef} isActive={placement !== undefined}>
          <MotionView
            ref={viewRef}
            role="dialog"
            aria-label={props.accessibilityLabel}
            tabIndex={-1}
            onLayout={({ nativeEvent }) => setContent(nativeEvent.layout)}
            style={[
              styles.panel,
              placement
                ? { top: placement.top, left: placement.left, maxHeight: placement.maxHeight }
                : styles.unplaced,
              placement && !isMotionReduced && styles.appearing,
              props.contentStyle,
            ]}
          >
            {props.children}
          </MotionView>
        </FocusLoop>
      </View>
    </Portal>
  )
}
