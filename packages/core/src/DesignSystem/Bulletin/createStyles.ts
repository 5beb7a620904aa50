import { IS_IOS, IS_WEB, IS_WEB_MOBILE } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import type { StyleContext } from '../Themes/StyleContext'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import { BORDER_RADIUS, type BulletinWebSize, POPUP_PADDING } from './constants'
import { getResponsiveContentWidth } from './getResponsiveContentWidth'

export type BulletinBackgroundType = 'surface' | 'surface2' | 'background'

export type BulletinLook = {
  backgroundType: BulletinBackgroundType
  /** Floats as a card instead of touching the screen's edges. */
  isFloating: boolean
  isHeightCapped: boolean
  hasTopPadding: boolean
  webSize: BulletinWebSize
  insets: EdgeInsets
}

const MAX_HEIGHT = '90%'

const getBackground = ({ system, surface }: ThemeColors, type: BulletinBackgroundType) =>
  ({ surface: system.surface, surface2: surface.surface2, background: system.background })[type]

function getWebFrame(webSize: BulletinWebSize, windowWidth: number) {
  const isFull = webSize === 'full'
  return {
    width: getResponsiveContentWidth(webSize, windowWidth),
    maxHeight: isFull ? '100%' : MAX_HEIGHT,
    height: isFull ? '100%' : undefined,
    borderRadius: isFull ? Radius.None : BORDER_RADIUS,
  } as const
}

function getSheetFrame({ isFloating, isHeightCapped }: BulletinLook) {
  const bottomRadius = isFloating ? BORDER_RADIUS : Radius.None
  return {
    maxHeight: isHeightCapped ? MAX_HEIGHT : undefined,
    borderTopLeftRadius: BORDER_RADIUS,
    borderTopRightRadius: BORDER_RADIUS,
    borderBottomLeftRadius: bottomRadius,
    borderBottomRightRadius: bottomRadius,
  } as const
}

export const createStyles =
  (look: BulletinLook) =>
  ({ colors, isTablet, width, shadows }: StyleContext) => {
    const { insets, isFloating } = look
    const topSpace = isTablet ? insets.top * 1.5 : insets.top + Spacing.Five

    return StyleSheet.create({
      placement: IS_WEB
        ? { justifyContent: 'center', alignItems: 'center', margin: IS_WEB_MOBILE ? Spacing.Two : 0 }
        : {},
      topSpace: { marginTop: IS_WEB ? 0 : topSpace },
      container: {
        flexShrink: 1,
        backgroundColor: getBackground(colors, look.backgroundType),
        // A clipped view has no shadow on iOS.
        overflow: IS_IOS ? undefined : 'hidden',
        paddingBottom: isFloating ? 0 : insets.bottom,
        marginBottom: isFloating ? insets.bottom + Spacing.Two : 0,
        marginHorizontal: isFloating ? Spacing.Two : 0,
        ...(IS_WEB ? { ...getWebFrame(look.webSize, width), ...shadows.large } : getSheetFrame(look)),
      },
      content: {
        flexShrink: 1,
        padding: POPUP_PADDING,
        paddingTop: look.hasTopPadding ? POPUP_PADDING : 0,
      },
      scroll: { flexGrow: 0, flexShrink: 1 },
      // Squeezed, it would lose the padding under its end.
      scrolledContent: { flexShrink: 0 },
    })
  }
