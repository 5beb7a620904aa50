import { ProgressLineBar } from '@core/Components/Common/ProgressLineBar/ProgressLineBar'
import { ProgressLineBarType } from '@core/Components/Common/ProgressLineBar/ProgressLineBarType'
import { StarFilledIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { formatNumber } from '@core/Localisation/formatNumber'
import type { LibraryDeckRating } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'

const STARS = [5, 4, 3, 2, 1]

export function RatingBreakdown({
  deckRating: { average, count, ratingBreakdown },
}: {
  deckRating: LibraryDeckRating
}) {
  const styles = useStyles(createStyles)
  if (!count) {
    return <Text style={styles.caption}>{CoreI18n.t('Deck_preview_zero_ratings_description')}</Text>
  }
  return (
    <View style={styles.row}>
      <View style={styles.average}>
        <Text numberOfLines={1} style={styles.figure}>
          {formatNumber(average)}
        </Text>
        <Text numberOfLines={1} style={styles.caption}>
          {CoreI18n.t('Deck_rating_count', { ratingCount: count })}
        </Text>
      </View>
      <View style={styles.bars}>
        {STARS.map(stars => (
          <View key={stars} style={styles.bar}>
            <View style={styles.stars}>
              {STARS.slice(5 - stars).map(star => (
                <StarFilledIcon key={star} size={12} colorToken="system.onSurfaceSecondary" />
              ))}
            </View>
            <ProgressLineBar
              isRounded
              aria-label={`${stars} / 5`}
              type={ProgressLineBarType.rating}
              progress={(ratingBreakdown[stars] ?? 0) / count}
              style={styles.line}
            />
          </View>
        ))}
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Six },
    average: { alignItems: 'center', minWidth: 88 },
    figure: { ...fonts.progress.xLarge, color: colors.text.primary },
    caption: { ...fonts.paragraph.small, color: colors.text.secondary },
    bars: { flex: 1, gap: Spacing.One },
    bar: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    stars: { flexDirection: 'row', justifyContent: 'flex-end', width: 60 },
    line: { flex: 1 },
  })
