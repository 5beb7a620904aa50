import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { IS_CHROME_EXTENSION, IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

const COLUMN_WIDTH = 343
/** In a narrower window the toasts take its whole width. */
const WIDE_WINDOW = 500

export const createHostStyles =
  (bottomRoom: number, isAuthorized: boolean) =>
  ({ isPhone, width }: StyleContext) => {
    // In the browser, signed-in users have the buttons of their screens in this corner.
    const rightRoom = IS_WEB && isAuthorized && !IS_CHROME_EXTENSION ? Spacing.TwentyEight : Spacing.Five
    const isWide = !isPhone && width >= WIDE_WINDOW
    return StyleSheet.create({
      layer: {
        ...StyleSheet.absoluteFill,
        zIndex: ZIndex.four,
        justifyContent: 'flex-end',
        paddingBottom: bottomRoom + (isPhone ? Spacing.Four : Spacing.Five),
      },
      column: {
        gap: Spacing.Two,
        ...(isWide
          ? { alignSelf: 'flex-end', width: COLUMN_WIDTH, marginRight: rightRoom }
          : { marginHorizontal: Spacing.Two }),
      },
    })
  }
