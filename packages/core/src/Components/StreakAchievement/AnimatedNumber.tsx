import { Text } from '@core/DesignSystem/Text/Text'
import type { FontStyle } from '@core/DesignSystem/Tokens/createFont'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type ColorValue, StyleSheet, View } from 'react-native'

const ROLL_DURATION = 600

type Props = {
  initialValue: number
  value: number
  /** Milliseconds before the digits roll. */
  initialDelay: number
  fontStyle: FontStyle
  color: ColorValue
}

/** A number whose digits roll from one value to the next. */
export function AnimatedNumber({ initialValue, value, initialDelay, fontStyle, color }: Props) {
  const isMotionReduced = useReducedMotion()
  const { lineHeight } = fontStyle
  const digits = [...String(value)]
  const initialDigits = [...String(initialValue).padStart(digits.length)].slice(-digits.length)
  const textStyle = [fontStyle, styles.digit, { color }]

  if (isMotionReduced) return <Text style={textStyle}>{value}</Text>
  const roll = {
    animationName: {
      from: { transform: [{ translateY: 0 }] },
      to: { transform: [{ translateY: -lineHeight }] },
    },
    animationDelay: initialDelay,
    animationDuration: ROLL_DURATION,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  } as const
  return (
    <View>
      <Text style={[textStyle, styles.hidden]}>{value}</Text>
      <View style={[styles.columns, { height: lineHeight }]} aria-hidden>
        {digits.map((digit, index) => {
          const initialDigit = initialDigits[index]
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: digits have no name but their place
            <MotionView key={index} style={initialDigit !== digit && roll}>
              {initialDigit !== digit && <Text style={textStyle}>{initialDigit}</Text>}
              <Text style={textStyle}>{digit}</Text>
            </MotionView>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  digit: { fontVariant: ['tabular-nums'], textAlign: 'center' },
  /** Gives the number its size, and is read by screen readers. */
  hidden: { opacity: 0 },
  columns: { ...StyleSheet.absoluteFill, flexDirection: 'row', overflow: 'hidden' },
})
