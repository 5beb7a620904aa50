import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const FIELD_HEIGHT = IS_WEB ? 40 : 62
const DEFAULT_RADIUS = IS_WEB ? Radius.XLVariant : Radius.L

export const createStyles =
  (cornerRadius: number | undefined) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      container: { paddingHorizontal: Spacing.One },
      row: IS_WEB
        ? { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two, margin: Spacing.Four, marginTop: 0 }
        : { marginTop: Spacing.Four, marginHorizontal: Spacing.One },
      field: { flex: IS_WEB ? 1 : undefined },
      closeButton: {
        alignSelf: 'flex-start',
        paddingHorizontal: Spacing.One,
        paddingVertical: Spacing.Two,
      },
      panel: {
        marginVertical: Spacing.One,
        backgroundColor: colors.surface.surface2,
        borderBottomLeftRadius: cornerRadius ?? DEFAULT_RADIUS,
        borderBottomRightRadius: cornerRadius ?? DEFAULT_RADIUS,
      },
      panelTitle: {
        marginTop: Spacing.Two,
        marginBottom: Spacing.One,
        textAlign: 'center',
        color: colors.text.secondary,
        ...fonts.caption.medium,
      },
      panelText: {
        marginBottom: Spacing.Two,
        paddingHorizontal: Spacing.One,
        textAlign: 'center',
        color: colors.text.primary,
        ...fonts.paragraph.medium,
      },
    })
