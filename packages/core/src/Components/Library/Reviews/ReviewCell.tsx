import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeckReview } from '@core/Models/LibraryDeck'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { ReviewContentView } from './ReviewContentView'

type Props = {
  review: LibraryDeckReview
  onPress: (review: LibraryDeckReview) => void
  style?: StyleProp<ViewStyle>
}

const LINES = 3

/** A review in a list, always with the same height. */
export function ReviewCell({ review, onPress, style }: Props) {
  const styles = useStyles(createStyles)
  return (
    <PressableOpacity
      accessibilityLabel="review_cell"
      style={[styles.cell, style]}
      contentStyle={styles.content}
      hoveredStyle={styles.hovered}
      onPress={() => onPress(review)}
    >
      <ReviewContentView review={review} lines={LINES} />
    </PressableOpacity>
  )
}

const createStyles = ({ colors, isTablet }: StyleContext) =>
  StyleSheet.create({
    cell: {
      height: isTablet ? 140 : 132,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    content: {
      flex: 1,
      padding: Spacing.Three,
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: colors.elements.outline,
    },
    // The background stays, because the end of a long review fades into it.
    hovered: { borderColor: colors.text.secondary },
  })
