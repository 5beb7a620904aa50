import { Text } from '@core/DesignSystem/Text/Text'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { IS_WEB } from '@core/Platform/Flags'

/** Browsers else take some of them, without their colours, from fonts made for text. */
const fontFamily = IS_WEB ? '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"' : undefined

export function Emoji({ size, children }: { size: number; children: string }) {
  const { colors } = useTheme()
  return (
    <Text allowFontScaling={false} style={{ fontFamily, fontSize: size, color: colors.text.primary }}>
      {children}
    </Text>
  )
}
