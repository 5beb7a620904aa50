import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import type { LearnProgress } from './State/learnProgress'

/** The progress of the session, in the navigation bar. */
export function Header({ title, progress }: { title: string; progress: LearnProgress }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container}>
      <Text
        role="heading"
        aria-level={1}
        aria-label={`${title}: ${progress.learned}/${progress.total}`}
        // Larger text would not fit into the bar.
        maxFontSizeMultiplier={2}
        style={styles.label}
      >
        {progress.learned}
        <Text style={styles.total}>/{progress.total}</Text>
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { height: '100%', justifyContent: 'center' },
    label: {
      overflow: 'hidden',
      paddingHorizontal: Spacing.Three,
      paddingVertical: Spacing.One,
      borderRadius: Radius.L,
      backgroundColor: colors.surface.surface2,
      color: colors.text.primary,
      fontVariant: ['tabular-nums'],
      ...fonts.paragraph.small,
    },
    total: { color: colors.text.secondary },
  })
