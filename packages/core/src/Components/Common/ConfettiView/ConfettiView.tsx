import { ConfettiJson } from '@core/Assets/Animations/ConfettiJson'
import { LottieView } from '@core/DesignSystem/LottieView/LottieView'
import { StyleSheet, View } from 'react-native'

const SPEED = 1.2

type Props = { isVisible: boolean; onAnimationFinish?: () => void }

/** A burst of confetti over its parent, which stays usable. */
export function ConfettiView({ isVisible, onAnimationFinish }: Props) {
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      {isVisible && (
        <LottieView
          source={ConfettiJson}
          shouldAutoplay
          shouldLoop={false}
          width="100%"
          height="100%"
          nativeResizeMode="cover"
          speed={SPEED}
          onAnimationFinish={onAnimationFinish}
        />
      )}
    </View>
  )
}
