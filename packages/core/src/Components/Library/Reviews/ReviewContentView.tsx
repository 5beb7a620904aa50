import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeckReview } from '@core/Models/LibraryDeck'
import { DateService } from '@core/Services/Dates/DateService'
import { StyleSheet, View } from 'react-native'
import { LongText } from '../Common/LongText'

type Props = {
  review: LibraryDeckReview
  /** The visible lines of the comment. By default all. */
  lines?: number
  onRequestAuthorProfile?: () => void
}

export function ReviewContentView({ review, lines, onRequestAuthorProfile }: Props) {
  const { author, rating, comment, createdAt } = review
  const styles = useStyles(createStyles)
  const isTablet = useIsTablet()
  const avatar = <AvatarView {...author} size={isTablet ? 'small' : 'extraSmall'} />
  return (
    <View style={styles.review}>
      <View style={styles.top}>
        {onRequestAuthorProfile ? (
          <TouchableOpacity
            accessibilityLabel="author_profile_button"
            spokenName={author.name}
            onPress={onRequestAuthorProfile}
          >
            {avatar}
          </TouchableOpacity>
        ) : (
          avatar
        )}
        <View style={styles.author}>
          <Text numberOfLines={1} style={styles.name}>
            {author.name}
          </Text>
          <StarsRating value={rating} size={16} />
        </View>
        <Text style={styles.date}>{DateService.getDayAndMonth(new Date(createdAt))}</Text>
      </View>
      {!!comment && (
        <LongText isInButton lines={lines} colorToken="text.primary" backgroundColorToken="system.surface">
          {comment}
        </LongText>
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
  })
