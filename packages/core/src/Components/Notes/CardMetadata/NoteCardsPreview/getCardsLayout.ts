import { TABLET_MAX_WIDTH_AS_PERCENTAGE } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'

/** How cards stand in a list of that width. Phones and tablets show the edge of the next one. */
export function getCardsLayout(listWidth: number, isTablet: boolean) {
  if (IS_WEB) return { cardWidth: listWidth, paddingLeft: 0, paddingRight: 0 }
  if (!isTablet) {
    const cardWidth = Math.max(0, listWidth - Spacing.Six)
    return { cardWidth, paddingLeft: Spacing.Two, paddingRight: Spacing.Four }
  }
  // In line with the centred column below.
  const columnWidth = listWidth * TABLET_MAX_WIDTH_AS_PERCENTAGE
  const padding = (listWidth - columnWidth) / 2
  return { cardWidth: columnWidth, paddingLeft: padding, paddingRight: padding }
}
