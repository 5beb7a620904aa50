import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { getNestedProperty } from '@core/DesignSystem/Tokens/getNestedProperty'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'

type Props = {
  children: string
  /** Longer texts are cut, with a "More" button. By default the whole text is shown. */
  lines?: number
  colorToken?: ColorToken
  /** The colour behind the text, into which the cut line fades. */
  backgroundColorToken: ColorToken
  /** True inside a button that opens the whole text: "More" is then not a button itself. */
  isInButton?: boolean
}

export function LongText({ children, lines, isInButton = false, ...props }: Props) {
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  const background = getNestedProperty(colors, props.backgroundColorToken)
  const text = [styles.text, { color: getNestedProperty(colors, props.colorToken ?? 'text.secondary') }]

  const [isWhole, setIsWhole] = useState(false)
  const [{ width, shown, whole }, setSize] = useState({ width: 0, shown: 0, whole: 0 })
  const measureShown = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize(size => ({
      width: layout.width,
      shown: layout.height,
      whole: layout.width === size.width && layout.height === size.shown ? size.whole : 0,
    }))
  const measureWhole = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize(size => ({ ...size, whole: layout.height }))
  if (isWhole || !lines) return <Text style={text}>{children}</Text>

  const more = (
    <LinearGradient
      colors={[`${background}00`, background]}
      locations={[0, 0.2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.fade}
    >
      <Text style={styles.more}>{CoreI18n.t('Common_more')}</Text>
    </LinearGradient>
  )
  return (
    <View style={styles.container}>
      <Text style={text} numberOfLines={lines} onLayout={measureShown}>
        {children}
      </Text>
      {!whole && (
        // Another width or text size needs a new measurement.
        <View key={`${width} ${shown}`} style={styles.measure} aria-hidden pointerEvents="none">
          <Text style={text} onLayout={measureWhole}>
            {children}
          </Text>
        </View>
      )}
      {whole > shown + 1 && (
        <View style={styles.end}>
          {isInButton ? (
            more
          ) : (
            <TouchableOpacity
              accessibilityLabel="see_more_text"
              hitSlop={Spacing.Three}
              onPress={() => setIsWhole(true)}
            >
              {more}
            </TouchableOpacity>
          )}
        </View>
      )}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { overflow: 'hidden' },
    text: fonts.paragraph.small,
    // As high as the whole text: shows whether something is cut.
    measure: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0 },
    end: { position: 'absolute', right: 0, bottom: 0 },
    fade: { paddingStart: Spacing.Eight },
    more: { ...fonts.paragraph.small, color: colors.system.primary },
  })
