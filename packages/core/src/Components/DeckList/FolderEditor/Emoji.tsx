import { Text } from '@core/DesignSystem/Text/Text'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { IS_WEB } from '@core/Platform/Flags'

/** Without these font names, browsers draw some emojis with a text font, without colours. */
const fontFamily = IS_WEB ? '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"' : undefined

export function Emoji({ size, children }: { size: number; children: string }) {
  const { colors } = useTheme()
  return (
    <Text allowFontScaling={false} style={{ fontFamily, fontSize: size, color: colors.text.primary }}>
      {children}
    </Text>
  )
}
