import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { getFocusRing } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { useLayoutEffect, useRef, useState } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { getStepProps } from './getStepProps'
import { styles } from './styles'
import { WheelPickerItem } from './WheelPickerItem'

/** Milliseconds without movement until the wheel counts as resting. */
const REST = 120

type Props = {
  /** Tells screen readers what the wheel chooses. */
  name?: string
  options: readonly string[]
  selectedIndex: number
  /** Called when the wheel rests on another row. */
  onChange: (index: number) => void
  itemHeight?: number
  /** The number of visible rows above and below the selected one. */
  visibleRest?: number
  itemTextStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
  width?: number
  /** Gives haptic ticks while rows pass the middle. */
  hapticOnScroll?: boolean
}

/** A wheel of texts, turned by touch, the mouse wheel, a press on a row or the arrow keys. */
export function WheelPicker(props: Props) {
  const { options, selectedIndex, itemHeight = 44, visibleRest = 2, width, hapticOnScroll = false } = props
  const { colors } = useTheme()
  const scrollView = useRef<ScrollView>(null)
  const [offset] = useState(() => new Animated.Value(selectedIndex * itemHeight))
  const [scrollIndex] = useState(() => Animated.divide(offset, itemHeight))
  const passing = useRef(selectedIndex)
  const isHeld = useRef(false)
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const turnTo = useLatestCallback((index: number) => {
    scrollView.current?.scrollTo({ y: index * itemHeight })
  })
  const select = useLatestCallback((index: number) => {
    if (index !== selectedIndex && index in options) props.onChange(index)
  })
  const waitForRest = () => {
    clearTimeout(restTimer.current)
    restTimer.current = setTimeout(() => !isHeld.current && select(passing.current), REST)
  }
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.y / itemHeight)
    if (index !== passing.current && hapticOnScroll) HapticFeedback.triggerTick()
    passing.current = index
    waitForRest()
  }
  const hold = () => {
    isHeld.current = true
  }
  const release = () => {
    isHeld.current = false
    waitForRest()
  }

  const followSelection = useLatestCallback(() => {
    passing.current = selectedIndex
    scrollView.current?.scrollTo({ y: selectedIndex * itemHeight, animated: false })
  })
  // New options may also have moved the selected row.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the callback reads them
  useLayoutEffect(followSelection, [followSelection, selectedIndex, options])
  useLayoutEffect(() => () => clearTimeout(restTimer.current), [])

  return (
    <View
      {...getStepProps({ name: props.name, options, selectedIndex, onStep: select })}
      style={[
        getFocusRing(colors),
        { height: itemHeight * (2 * visibleRest + 1), width, borderRadius: Radius.M },
        props.containerStyle,
      ]}
    >
      <Animated.ScrollView
        ref={scrollView}
        tabIndex={-1}
        showsVerticalScrollIndicator={false}
        snapToInterval={itemHeight}
        decelerationRate="fast"
        nestedScrollEnabled
        contentOffset={{ x: 0, y: selectedIndex * itemHeight }}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
          listener: followScroll,
        })}
        onTouchStart={hold}
        onTouchEnd={release}
        onScrollBeginDrag={hold}
        onScrollEndDrag={release}
        style={styles.wheel}
        contentContainerStyle={{ paddingVertical: itemHeight * visibleRest }}
      >
        {options.map((option, index) => (
          <WheelPickerItem
            key={option}
            option={option}
            index={index}
            height={itemHeight}
            visibleRest={visibleRest}
            currentScrollIndex={scrollIndex}
            textStyle={props.itemTextStyle}
            onPress={turnTo}
          />
        ))}
      </Animated.ScrollView>
    </View>
  )
}
