import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  children: string
  /** More are cut off, until somebody asks for them. */
  lines: number
  /** Shows the rest elsewhere. */
  onMorePress?: () => void
}

export function LongText({ children, lines, onMorePress }: Props) {
  const styles = useStyles(createStyles)
  const [isWhole, setIsWhole] = useState(false)
  const [heights, setHeights] = useState({ whole: 0, shown: 0 })
  const measure = (key: keyof typeof heights) => (event: { nativeEvent: { layout: { height: number } } }) => {
    const { height } = event.nativeEvent.layout
    setHeights(current => ({ ...current, [key]: height }))
  }
  const isCut = !isWhole && heights.whole > heights.shown + 1
  return (
    <View style={styles.container}>
      <Text style={styles.text} numberOfLines={isWhole ? undefined : lines} onLayout={measure('shown')}>
        {children}
      </Text>
      {!isWhole && (
        <View style={styles.measure} aria-hidden pointerEvents="none">
          <Text style={styles.text} onLayout={measure('whole')}>
            {children}
          </Text>
        </View>
      )}
      {isCut && (
        <LinkButton
          accessibilityLabel="see_more_text"
          title={CoreI18n.t('Common_more')}
          style={styles.more}
          onPress={onMorePress ?? (() => setIsWhole(true))}
        />
      )}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { overflow: 'hidden' },
    text: { ...fonts.paragraph.small, color: colors.text.secondary },
    // As tall as the text would be: it tells whether something is missing.
    measure: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0 },
    more: { alignSelf: 'flex-start', paddingVertical: Spacing.One },
  })
