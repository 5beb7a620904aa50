import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { IS_ANDROID } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export type BorderedCellState = 'default' | 'selected' | 'error' | 'disabled'

/** How far each card of the pile looks out from under the one above it. */
const LAYER_STEP = Spacing.Two

export function getBorderColor(state: BorderedCellState, { system, elements }: ThemeColors) {
  if (state === 'selected') return system.primary
  return state === 'error' ? system.error : elements.outline
}

export function getBackgroundColor(state: BorderedCellState, { system }: ThemeColors) {
  return state === 'disabled' ? system.background : system.surface
}

/** Room under the card for the cards beneath it: one shows for two, two for more. */
function getPileHeight(numberOfLayers: number) {
  if (numberOfLayers < 2) return 0
  const height = numberOfLayers === 2 ? LAYER_STEP : 2 * LAYER_STEP
  return height + (IS_ANDROID ? 1 : 0)
}

export const createStyles =
  (state: BorderedCellState, numberOfLayers: number) =>
  ({ colors, fonts }: StyleContext) => {
    const look = {
      borderWidth: 1,
      borderColor: getBorderColor(state, colors),
      backgroundColor: getBackgroundColor(state, colors),
    }
    const layer = {
      ...look,
      position: 'absolute',
      height: 2 * LAYER_STEP,
      borderBottomLeftRadius: Radius.L,
      borderBottomRightRadius: Radius.L,
    } as const
    const text = { ...fonts.paragraph.small, writingDirection: 'ltr' } as const

    return StyleSheet.create({
      // For the ring of the keyboard focus.
      touchable: { borderRadius: Radius.L },
      card: {
        ...look,
        flexDirection: 'row',
        alignItems: 'center',
        padding: Spacing.Four,
        borderRadius: Radius.L,
      },
      hovered: { backgroundColor: colors.system.onSurfaceHovered },
      content: { flex: 1 },
      title: { ...text, marginBottom: Spacing.One, color: colors.text.primary },
      body: { ...text, color: colors.text.secondary },
      highlight: { backgroundColor: colors.elements.searchQueryHighlightBg },
      pile: { height: getPileHeight(numberOfLayers) },
      firstLayer: {
        ...layer,
        left: LAYER_STEP,
        right: LAYER_STEP,
        bottom: numberOfLayers > 2 ? LAYER_STEP : 0,
        zIndex: ZIndex.negative,
      },
      secondLayer: {
        ...layer,
        left: 2 * LAYER_STEP,
        right: 2 * LAYER_STEP,
        bottom: 0,
        zIndex: ZIndex.negativeTwo,
      },
    })
  }
