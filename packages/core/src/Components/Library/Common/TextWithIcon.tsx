import type { IconValue } from '@core/DesignSystem/Icons/IconValue'
import { ValidatedIcon } from '@core/DesignSystem/Icons/ValidatedIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { getNestedProperty } from '@core/DesignSystem/Tokens/getNestedProperty'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { StyleSheet, View } from 'react-native'

type Props = {
  icon: IconValue
  label: string | number
  labelColorToken?: ColorToken
  /** For screen readers, if the icon alone tells what the number counts. */
  spokenName?: string
}

/** A number with the icon of what it counts. */
export function TextWithIcon({ icon, label, labelColorToken = 'text.secondary', spokenName }: Props) {
  const styles = useStylesArgs(createStyles, [labelColorToken])
  return (
    <View role={spokenName ? 'img' : undefined} aria-label={spokenName} style={styles.row}>
      <ValidatedIcon icon={icon} size={16} colorToken="system.onSurfaceSecondary" />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </View>
  )
}

const createStyles =
  (labelColorToken: ColorToken) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One, flexShrink: 1 },
      label: { ...fonts.paragraph.small, color: getNestedProperty(colors, labelColorToken), flexShrink: 1 },
    })
