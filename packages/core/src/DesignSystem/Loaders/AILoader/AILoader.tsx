import { IS_CHROME_EXTENSION } from '@core/Platform/Flags'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AnimatedAIGradient } from '../../AnimatedAIGradient/AnimatedAIGradient'
import { LottieView } from '../../LottieView/LottieView'
import type { StyleContext } from '../../Themes/StyleContext'
import { useThemedItem } from '../../Themes/themedItem'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { Spacing } from '../../Tokens/Spacing'
import { ZIndex } from '../../Tokens/ZIndex'
import { ActivityIndicator } from '../ActivityIndicator'
import { AIMorphStar } from './AIMorphStar'
import { type AILoaderSize, getAILoaderOutlineSize, getAILoaderSize, getOutlineRadius } from './sizes'

const createStyles =
  (size: AILoaderSize) =>
  ({ colors }: StyleContext) => {
    const side = getAILoaderSize(size)
    const outlineSide = getAILoaderOutlineSize(size)
    const radius = getOutlineRadius(size)

    return StyleSheet.create({
      animation: { width: side, height: side },
      outline: {
        width: outlineSide,
        height: outlineSide,
        borderRadius: radius,
        overflow: 'hidden',
        alignItems: 'center',
        justifyContent: 'center',
      },
      /** Covers the gradient except for its rim. */
      plate: {
        position: 'absolute',
        inset: Spacing.Half,
        borderRadius: radius - Spacing.Half,
        backgroundColor: colors.system.surface,
        zIndex: ZIndex.one,
      },
      content: {
        ...StyleSheet.absoluteFill,
        alignItems: 'center',
        justifyContent: 'center',
        zIndex: ZIndex.two,
      },
    })
  }

type Props = {
  size?: AILoaderSize
  style?: StyleProp<ViewStyle>
  /** Adds a moving coloured rim around the animation. */
  withOutline?: boolean
}

export function AILoader({ size = 'M', style, withOutline = true }: Props) {
  const animation = useThemedItem(AIMorphStar)
  const styles = useStylesArgs(createStyles, [size])
  const side = getAILoaderSize(size)
  const outlineSide = getAILoaderOutlineSize(size)
  const animationStyle = [styles.animation, !withOutline && style]

  const loader = IS_CHROME_EXTENSION ? (
    <ActivityIndicator withNoPaddings containerStyle={animationStyle} />
  ) : (
    <LottieView
      source={animation}
      shouldAutoplay
      shouldLoop
      width={side}
      height={side}
      style={animationStyle}
    />
  )
  if (!withOutline) return loader

  return (
    <View style={[styles.outline, style]}>
      <AnimatedAIGradient containerLayout={{ x: 0, y: 0, width: outlineSide, height: outlineSide }} />
      <View style={styles.plate} />
      <View style={styles.content}>{loader}</View>
    </View>
  )
}
