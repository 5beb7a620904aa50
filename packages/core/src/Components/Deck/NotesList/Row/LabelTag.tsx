import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { getNestedProperty } from '@core/DesignSystem/Tokens/getNestedProperty'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { View } from 'react-native'
import { createStyles } from './createStyles'

export type LabelTagProps = { icon: IconComponent; label: string; colorToken: ColorToken }

export function LabelTag({ icon: Icon, label, colorToken }: LabelTagProps) {
  const styles = useStyles(createStyles)
  const color = getNestedProperty(useTheme().colors, colorToken)
  return (
    <View style={styles.tag}>
      <Icon size={20} color={color} />
      <Text style={[styles.tagLabel, { color }]}>{label}</Text>
    </View>
  )
}
