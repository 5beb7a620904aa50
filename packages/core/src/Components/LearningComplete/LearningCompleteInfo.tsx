import { ConfettiJson } from '@core/Assets/Animations/ConfettiJson'
import { LottieView } from '@core/DesignSystem/LottieView/LottieView'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { StyleSheet, View } from 'react-native'
import { LearningCompletePicture } from './LearningCompletePicture'

const CONFETTI_SIZE = 500
/** The confetti flies beyond its picture: in browsers it fades out before the picture's edge cuts it. */
const FADED_EDGE: object = IS_WEB
  ? { maskImage: 'radial-gradient(closest-side, black 80%, transparent)' }
  : {}
/** Grows beyond its size and back, after the screen has opened. */
const GROW = {
  animationName: {
    '0%': { transform: [{ scale: 0 }] },
    '75%': { transform: [{ scale: 1.1 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: 570,
  animationDelay: 300,
  animationFillMode: 'both',
} as const

/** Keeps a number on the same line as its noun. */
const NUMBER_AND_SPACE = /(\d) /g

export function LearningCompleteInfo({ title, body }: { title: string; body: string }) {
  const styles = useStyles(createStyles)
  const isMotionReduced = useReducedMotion()
  return (
    <View style={styles.container}>
      <View>
        <MotionView style={!isMotionReduced && GROW}>
          <LearningCompletePicture />
        </MotionView>
        <View style={[StyleSheet.absoluteFill, styles.confetti]} pointerEvents="none" aria-hidden>
          <View style={FADED_EDGE}>
            <LottieView
              source={ConfettiJson}
              shouldAutoplay
              shouldLoop={false}
              width={CONFETTI_SIZE}
              height={CONFETTI_SIZE}
            />
          </View>
        </View>
      </View>
      <Text role="heading" aria-level={1} style={styles.title}>
        {title.replace(NUMBER_AND_SPACE, '$1\u00a0')}
      </Text>
      <Text style={styles.body}>{body}</Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Three, maxWidth: 480 },
    confetti: { alignItems: 'center', justifyContent: 'center' },
    title: {
      ...fonts.heading.h2,
      // Otherwise the second line would have a single word.
      maxWidth: 13 * fonts.heading.h2.fontSize,
      marginTop: Spacing.Four,
      textAlign: 'center',
      color: colors.text.primary,
    },
    body: { ...fonts.paragraph.medium, textAlign: 'center', color: colors.text.secondary },
  })
