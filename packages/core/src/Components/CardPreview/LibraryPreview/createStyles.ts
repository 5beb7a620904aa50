import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { getHorizontalPadding } from '../createSharedStyles'

/** The layout around example cards: everything lines up with the card. */
export const createStyles = (context: StyleContext) => {
  const marginHorizontal = getHorizontalPadding(context)
  return StyleSheet.create({
    closeButton: { alignSelf: 'flex-start', marginBottom: Spacing.Four, marginLeft: marginHorizontal },
    duplicateDeckButtonContainer: IS_WEB
      ? { alignSelf: 'center', width: 343, maxWidth: '100%', marginTop: Spacing.Five }
      : { marginTop: Spacing.Four, marginHorizontal },
  })
}
