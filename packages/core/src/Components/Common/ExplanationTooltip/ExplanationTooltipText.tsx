import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = { type?: 'warning'; children: ReactNode; style?: StyleProp<TextStyle> }

export function ExplanationTooltipText({ type, children, style }: Props) {
  const styles = useStyles(createStyles)
  return <Text style={[styles.text, IS_WEB && type === 'warning' && styles.warning, style]}>{children}</Text>
}
