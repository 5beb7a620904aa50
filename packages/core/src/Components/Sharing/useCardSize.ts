import { getIconButtonSize } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { clamp } from '@core/Utils/clamp'
import { useWindowDimensions } from 'react-native'

const ASPECT_RATIO = 0.7
const MIN_WIDTH = 200
const MAX_WIDTH = 430

export const DOTS_HEIGHT = 44
/** The width of the buttons beside the card in browsers, with their space. */
export const SIDE_WIDTH = getIconButtonSize('large') + Spacing.Six
const ARROWS_HEIGHT = getIconButtonSize('large') + Spacing.Eight

/** The space above and below the card. */
const WEB_MARGINS = 2 * 120
const NATIVE_MARGINS = 2 * 40
const SHARE_BUTTON_HEIGHT = 64

/** The size of a card that fills the window beside its controls. */
export function useCardSize(hasPages: boolean) {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const isTablet = useIsTablet()

  const pagesHeight = IS_WEB || isTablet ? ARROWS_HEIGHT : DOTS_HEIGHT + Spacing.Three
  const controlsHeight = IS_WEB
    ? WEB_MARGINS
    : NATIVE_MARGINS +
      DEFAULT_NAVIGATION_BAR_HEIGHT +
      SHARE_BUTTON_HEIGHT +
      Spacing.Three +
      insets.top +
      insets.bottom
  const height = window.height - controlsHeight - (hasPages ? pagesHeight : 0) - Spacing.Four
  const width = window.width - (IS_WEB ? SIDE_WIDTH + 2 * Spacing.Four : 2 * Spacing.Eight)

  const cardWidth = clamp(Math.min(width, height * ASPECT_RATIO), MIN_WIDTH, MAX_WIDTH)
  return { width: cardWidth, height: cardWidth / ASPECT_RATIO }
}
