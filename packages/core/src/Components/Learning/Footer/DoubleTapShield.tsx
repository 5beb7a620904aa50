import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const DOUBLE_TAP_TIME = 300

type Props = {
  change?: string
  /** Milliseconds. */
  time?: number
}

/**
 * Lies over buttons that have just taken the place of others. The second tap of a double tap was meant for those: it
 * would grade a card that nobody has looked at, or take back the grade before. Keys need no such care.
 */
export function DoubleTapShield({ change = '', time = DOUBLE_TAP_TIME }: Props) {
  const [settledChange, setSettledChange] = useState<string>()
  useEffect(() => {
    const timer = setTimeout(() => setSettledChange(change), time)
    return () => clearTimeout(timer)
  }, [change, time])
  return settledChange === change ? null : <View style={StyleSheet.absoluteFill} />
}
