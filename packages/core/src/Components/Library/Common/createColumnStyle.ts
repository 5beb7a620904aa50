import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { calculateContentPadding } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { ViewStyle } from 'react-native'

/** The column of all library screens. */
export function createColumnStyle({ isTablet }: Pick<StyleContext, 'isTablet'>) {
  return {
    width: '100%',
    maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
    alignSelf: 'center',
    paddingHorizontal: calculateContentPadding(isTablet),
  } satisfies ViewStyle
}
