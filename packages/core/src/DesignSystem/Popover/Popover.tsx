import { MotionView } from '@core/Platform/MotionView'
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
import { FocusLoop } from '../Layers/FocusLoop'
import { LayerLevel } from '../Layers/layers'
import { useLayer } from '../Layers/useLayer'
import { useOutsidePress } from '../Layers/useOutsidePress'
import { Portal } from '../Portal/Portal'
import { useStylesArgs } from '../Themes/useStylesArgs'
import type { ThemeShadows } from '../Tokens/Shadows'
import { createStyles } from './createStyles'
import { getPopoverPlacement, type HorizontalAlignment, type VerticalAlignment } from './getPopoverPlacement'

export type PopoverSize = 'small' | 'medium'

type Props = {
  /** From `useAnchorRef`, held by an `Anchor` or a view. */
  anchorRef: RefObject<View | null>
  verticalAlignment?: VerticalAlignment
  /** The side towards which the panel extends. */
  horizontalAlignment?: HorizontalAlignment
  anchorVerticalOffset?: number
  anchorHorizontalOffset?: number
  /** As wide as its content when absent. */
  size?: PopoverSize
  backgroundType?: 'surface' | 'raised'
  shadowToken?: keyof ThemeShadows
  contentStyle?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  /** The user wants it gone: by a press outside, Escape or the back button. */
  onClose?: () => void
  children: ReactNode
}

/** A panel beside its anchor, open for as long as it is mounted. */
export function Popover(props: Props) {
  const { size, backgroundType = 'raised', shadowToken = 'medium', onClose } = props
  const styles = useStylesArgs(createStyles, [size, backgroundType, shadowToken])
  const window = useWindowDimensions()
  const isMotionReduced = useReducedMotion()
  const viewRef = useLayer(true, LayerLevel.popover, onClose)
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
