import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

type Props = {
  children: ReactNode
  contentStyle?: StyleProp<ViewStyle>
  /** On iOS, false stops a column that fits on its screen from bouncing. */
  alwaysBounceVertical?: boolean
}

/** The scrolling column of a settings screen. The keyboard does not cover its fields. */
export const SettingsColumn = ({ children, contentStyle, ...props }: Props) => (
  <ScrollView
    {...props}
    contentPaddingMode="all"
    horizontalContentPaddingCondition="nonTablet"
    withKeyboardSpacer
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[styles.content, contentStyle]}
  >
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined, alignSelf: 'center' },
})
