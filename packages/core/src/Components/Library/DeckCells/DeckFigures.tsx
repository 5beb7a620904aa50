import { StarFilledIcon, StudyIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'
import { TextWithIcon } from '../Common/TextWithIcon'

type Props = { deck: Pick<LibraryDeck, 'rating' | 'studiersCount'> }

/** How a deck is received. A rated one need not say that nobody studies it. */
export function DeckFigures({ deck: { rating, studiersCount } }: Props) {
  return (
    <View style={styles.row}>
      {rating.count > 0 && (
        <TextWithIcon icon={StarFilledIcon} label={rating.average} labelColorToken="text.primary" />
      )}
      {studiersCount > 0 && (
        <TextWithIcon
          icon={StudyIcon}
          label={CoreI18n.t('Deck_preview_studiers', { studiersCount })}
          labelColorToken="text.primary"
        />
      )}
      {studiersCount === 0 && rating.count === 0 && (
        <TextWithIcon icon={StudyIcon} label={CoreI18n.t('LibraryDeck_no_studiers')} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.Three, rowGap: Spacing.One },
})
