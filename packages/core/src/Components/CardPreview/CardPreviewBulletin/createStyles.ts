import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import { checkIsNarrowWeb } from '../checkIsNarrowWeb'

export const createStyles =
  ({ top, bottom }: EdgeInsets) =>
  ({ width }: StyleContext) =>
    StyleSheet.create({
      stage: IS_WEB
        ? {
            width: checkIsNarrowWeb(width) ? 'auto' : '63%',
            marginVertical: Spacing.Five,
            marginHorizontal: checkIsNarrowWeb(width) ? Spacing.Four : 'auto',
          }
        : { marginTop: top + Spacing.Two, marginBottom: bottom + Spacing.Two },
    })
