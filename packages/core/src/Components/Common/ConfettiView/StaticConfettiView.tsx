import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ConfettiView } from './ConfettiView'

/** The confetti of the whole app. Mounted once, above everything else. */
export function StaticConfettiView() {
  const [isVisible, setIsVisible] = useState(false)

  useEffect(() => {
    StaticConfettiView.animate = () => setIsVisible(true)
    return () => {
      StaticConfettiView.animate = undefined
    }
  }, [])

  return (
    <View style={styles.layer} pointerEvents="none">
      <ConfettiView isVisible={isVisible} onAnimationFinish={() => setIsVisible(false)} />
    </View>
  )
}

/** Set while the view is mounted. */
StaticConfettiView.animate = undefined as (() => void) | undefined

// Above sheets, popovers and toasts.
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: ZIndex.four } })
