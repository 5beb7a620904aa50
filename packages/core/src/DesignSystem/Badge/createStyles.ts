import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'

export type BadgeType = 'primary' | 'secondary'

function getLook(type: BadgeType, isActive: boolean, { system, colors, constants }: ThemeColors) {
  if (type === 'primary') {
    return { background: system.backgroundPrimaryLight, border: system.primary, label: system.primary }
  }
  return {
    background: isActive ? colors.orange : colors.orangeLight,
    border: colors.orange,
    label: isActive ? constants.white : colors.orange,
  }
}

export const createStyles =
  (type: BadgeType, isActive: boolean) =>
  ({ colors, fonts }: StyleContext) => {
    const look = getLook(type, isActive, colors)
    return StyleSheet.create({
      badge: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: IS_WEB ? 'flex-start' : 'center',
        gap: Spacing.Two,
        paddingHorizontal: Spacing.Two,
        paddingVertical: Spacing.One,
        borderRadius: Radius.Full,
        borderWidth: 1,
        backgroundColor: look.background,
        borderColor: look.border,
      },
      label: { ...fonts.caption.medium, color: look.label, flexShrink: 1 },
    })
  }
