import { IS_WEB } from '@core/Platform/Flags'
import { type ReactNode, type RefObject, useRef } from 'react'
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { FocusLoop } from '../Layers/FocusLoop'
import { Backdrop } from './Backdrop'
import type { ModalAnimation } from './constants'
import { styles } from './styles'
import { useSwipeToClose } from './useSwipeToClose'

const FADE_UP_DISTANCE = 24

export type ModalContentProps = {
  isVisible: boolean
  children: ReactNode
  animation?: ModalAnimation
  backdropOpacity?: number
  onBackdropPress?: () => void
  onSwipeComplete?: () => void
  isSwipeDisabled?: boolean
  /** Of the layer that places the content. */
  style?: StyleProp<ViewStyle>
  tabIndex?: 0 | -1
  /** Names the dialog for screen readers. */
  accessibilityLabel?: string
}

type Props = ModalContentProps & { progress: SharedValue<number>; viewRef: RefObject<View | null> }

/** What a modal draws in its host. */
export function ModalLayer(props: Props) {
  const { isVisible, children, animation = 'fade', progress, viewRef, onSwipeComplete } = props
  const { height } = useWindowDimensions()
  const canSwipe = !props.isSwipeDisabled && onSwipeComplete !== undefined
  const swipe = useSwipeToClose(progress, canSwipe, onSwipeComplete)

  // Owners drop their data as they close, and the content must not change while it leaves.
  const shownChildren = useRef(children)
  if (isVisible) shownChildren.current = children

  const distance = { slide: height, fadeUp: FADE_UP_DISTANCE, fade: 0 }[animation]
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: animation === 'slide' ? 1 : progress.get(),
    transform: [{ translateY: (1 - progress.get()) * distance }],
  }))

  const content = (
    <Animated.View
      ref={viewRef}
      role="dialog"
      aria-modal
      aria-label={props.accessibilityLabel}
      tabIndex={props.tabIndex ?? -1}
      pointerEvents="box-none"
      style={[styles.contentContainer, props.style, animatedStyle]}
    >
      {shownChildren.current}
    </Animated.View>
  )

  return (
    <View style={styles.container} pointerEvents={isVisible ? 'auto' : 'none'}>
      <Backdrop
        animationValue={progress}
        backdropOpacity={props.backdropOpacity}
        onBackdropPress={props.onBackdropPress}
      />
      <FocusLoop viewRef={viewRef} isActive={isVisible}>
        {IS_WEB ? content : <GestureDetector gesture={swipe}>{content}</GestureDetector>}
      </FocusLoop>
    </View>
  )
}
