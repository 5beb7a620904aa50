import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeckReview } from '@core/Models/LibraryDeck'
import { DateService } from '@core/Services/Dates/DateService'
import { StyleSheet, View } from 'react-native'

type Props = {
  review: LibraryDeckReview
  /** Of the comment. Unset: all of it. */
  lines?: number
  onRequestAuthorProfile?: () => void
}

export function ReviewContentView({ review, lines, onRequestAuthorProfile }: Props) {
  const { author, rating, comment, createdAt } = review
  const styles = useStyles(createStyles)
  return (
    <View style={styles.review}>
      <View style={styles.top}>
        <TouchableOpacity
          accessibilityLabel="author_profile_button"
          isDisabled={!onRequestAuthorProfile}
          onPress={onRequestAuthorProfile}
        >
          <AvatarView {...author} size="tiny" />
        </TouchableOpacity>
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {author.name}
          </Text>
          <StarsRating value={rating} size={14} />
        </View>
        <Text style={styles.date}>{DateService.getDayAndMonth(new Date(createdAt))}</Text>
      </View>
      {!!comment && (
        <Text numberOfLines={lines} style={styles.comment}>
          {comment}
        </Text>
      )}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    review: { gap: Spacing.Two },
    top: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    author: { flex: 1, gap: Spacing.Half },
    name: { ...fonts.button.small, color: colors.text.primary },
    date: { ...fonts.caption.medium, color: colors.text.secondary },
    comment: { ...fonts.paragraph.small, color: colors.text.primary },
  })
