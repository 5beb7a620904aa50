import { StyleSheet } from 'react-native'
import type { StyleContext } from '../../Themes/StyleContext'
import { Spacing } from '../../Tokens/Spacing'
import { ZIndex } from '../../Tokens/ZIndex'
import { type AILoaderSize, getAILoaderOutlineSize, getAILoaderSize, getOutlineRadius } from './sizes'

export const createStyles =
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
      /** Leaves a rim of the gradient. */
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
