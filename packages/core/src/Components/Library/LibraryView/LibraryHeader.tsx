import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryCategory } from '@core/Models/LibraryDeck'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChipsRow } from '../Common/ChipsRow'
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
      <ChipsRow>{cells}</ChipsRow>
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  return StyleSheet.create({
    header: { gap: Spacing.Four, paddingBottom: Spacing.Six },
    withField: { paddingTop: Spacing.Four },
    column: createColumnStyle(context),
    banner: { padding: Spacing.Five, gap: Spacing.One },
    title: { ...fonts.heading.h2, color: colors.text.primary },
    subtitle: { ...fonts.paragraph.medium, color: colors.text.secondary },
  })
}
