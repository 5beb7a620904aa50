import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { DownloadIcon, StudyIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { formatNumber } from '@core/Localisation/formatNumber'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'
import { TextWithIcon } from '../Common/TextWithIcon'

/** The numbers of a published deck, for its author. */
export function PublishedDeckStats({
  deck: { rating, studiersCount, downloadsCount },
}: {
  deck: LibraryDeck
}) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.stats}>
      <Text style={styles.title}>{CoreI18n.t('DeckPublishing_DeckStats_title')}</Text>
      <View style={styles.rating}>
        <StarsRating value={rating.average} size={16} />
        <Text style={styles.figure}>{formatNumber(rating.average)}</Text>
        <Text style={styles.count}>{`(${rating.count})`}</Text>
      </View>
      <TextWithIcon
        icon={StudyIcon}
        label={
          studiersCount
            ? CoreI18n.t('Deck_preview_studiers', { studiersCount })
            : CoreI18n.t('LibraryDeck_no_studiers')
        }
        labelColorToken={studiersCount ? 'text.primary' : 'text.secondary'}
      />
      <TextWithIcon
        icon={DownloadIcon}
        label={
          downloadsCount
            ? CoreI18n.t('Library_DeckCell_downloads', { downloadsCount })
            : CoreI18n.t('Library_DeckCell_no_downloads')
        }
        labelColorToken={downloadsCount ? 'text.primary' : 'text.secondary'}
      />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    stats: { gap: Spacing.Two },
    title: { ...fonts.heading.h4, color: colors.text.secondary },
    rating: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    figure: { ...fonts.paragraph.small, color: colors.text.primary },
    count: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
