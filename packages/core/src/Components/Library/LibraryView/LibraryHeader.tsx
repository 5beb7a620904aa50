import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { GradientText } from '@core/DesignSystem/Text/GradientText'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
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
  const { gradient } = useTheme().colors
  const cells =
    isLoading && categories.length === 0
      ? PLACEHOLDERS
      : categories.map(category => (
          <CategoryCell key={category.key} category={category} onPress={onCategoryPress} />
        ))
  return (
    <View style={[styles.header, !!children && styles.withField]}>
      <View style={styles.column}>
        <View style={styles.banner}>
          <GradientText role="heading" aria-level={1} colors={gradient.libraryWording} style={styles.title}>
            {title}
          </GradientText>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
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
    banner: { alignItems: 'center', gap: Spacing.One },
    title: { ...fonts.heading.h2, textAlign: 'center' },
    subtitle: {
      ...fonts.heading.h4,
      marginHorizontal: Spacing.Eight,
      textAlign: 'center',
      color: colors.text.primary,
    },
  })
}
