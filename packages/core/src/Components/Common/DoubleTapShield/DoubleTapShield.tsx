import { DOUBLE_TAP_TIME } from '@core/DesignSystem/Layers/useOutsidePress'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/**
 * Lies for a moment over buttons that have just taken the place of others, and needs a new key with each change. The
 * second tap of a double tap was meant for the others: it would grade a card that nobody has looked at, or take back
 * the grade before. Keys need no such care.
 */
export function DoubleTapShield({ time = DOUBLE_TAP_TIME }: { time?: number }) {
  const [isUp, setIsUp] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), time)
    return () => clearTimeout(timer)
  }, [time])
  return isUp && <View style={StyleSheet.absoluteFill} />
}
