import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Text } from '@core/DesignSystem/Text/Text'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { calculateContentPadding, Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryCategory } from '@core/Models/LibraryDeck'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { CategoryCell } from './CategoryCell'

type Props = {
  title: string
  subtitle: string
  /** The search field, where it scrolls away with the rest. */
  children?: ReactNode
  categories: readonly LibraryCategory[]
  onCategoryPress: (category: LibraryCategory) => void
}

/** What the library is, and the ways into it. */
export function LibraryHeader({ title, subtitle, children, categories, onCategoryPress }: Props) {
  const styles = useStyles(createStyles)
  const isWide = useStyleContext().width > TABLET_CONTAINER_MAX_WIDTH_INT
  const cells = categories.map(category => (
    <CategoryCell key={category.key} category={category} onPress={onCategoryPress} />
  ))
  return (
    <View style={[styles.header, !!children && styles.withField]}>
      <View style={styles.column}>
        <GradientBanner style={styles.banner}>
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </GradientBanner>
      </View>
      {children}
      {isWide ? (
        <View style={[styles.column, styles.wrappingChips]}>{cells}</View>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.chips}
        >
          {cells}
        </ScrollView>
      )}
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, fonts, isTablet } = context
  return StyleSheet.create({
    header: { gap: Spacing.Four, paddingBottom: Spacing.Six },
    withField: { paddingTop: Spacing.Four },
    column: createColumnStyle(context),
    banner: { padding: Spacing.Five, gap: Spacing.One },
    title: { ...fonts.heading.h2, color: colors.text.primary },
    subtitle: { ...fonts.paragraph.medium, color: colors.text.secondary },
    chips: { gap: Spacing.Two, paddingHorizontal: calculateContentPadding(isTablet) },
    wrappingChips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.Two },
  })
}
