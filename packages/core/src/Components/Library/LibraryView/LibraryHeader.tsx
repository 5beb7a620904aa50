import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { Text } from '@core/DesignSystem/Text/Text'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { calculateContentPadding, Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryCategory } from '@core/Models/LibraryDeck'
import { IS_WEB_DESKTOP } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { CategoryCell } from './CategoryCell'

type Props = {
  title: string
  subtitle: string
  /** The search field, when it scrolls with the content. */
  children?: ReactNode
  categories: readonly LibraryCategory[]
  isLoading: boolean
  onCategoryPress: (category: LibraryCategory) => void
}

/** Placeholders as large as the categories, so that the decks below stay in place. */
const PLACEHOLDERS = Array.from({ length: 9 }, (_, index) => (
  // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
  <Skeleton key={index} width={156} height={56} radius={Radius.L} />
))

/** The library's title and categories. */
export function LibraryHeader(props: Props) {
  const { title, subtitle, children, categories, isLoading, onCategoryPress } = props
  const styles = useStyles(createStyles)
  // With a mouse the user cannot scroll sideways to hidden categories.
  const isWrapping = useStyleContext().width > TABLET_CONTAINER_MAX_WIDTH_INT || IS_WEB_DESKTOP
  const cells =
    isLoading && categories.length === 0
      ? PLACEHOLDERS
      : categories.map(category => (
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
      {isWrapping ? (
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
