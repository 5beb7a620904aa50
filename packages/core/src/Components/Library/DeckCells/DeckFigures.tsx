import { StarFilledIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { formatNumber } from '@core/Localisation/formatNumber'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'
import { TextWithIcon } from '../Common/TextWithIcon'
import { StudiersFigure } from './StudiersFigure'

type Props = { deck: Pick<LibraryDeck, 'rating' | 'studiersCount'> }

/** The rating of a deck and the number of its users. */
export function DeckFigures({ deck }: Props) {
  const { rating } = deck
  return (
    <View style={styles.row}>
      {rating.count > 0 && (
        <TextWithIcon
          icon={StarFilledIcon}
          label={formatNumber(rating.average)}
          labelColorToken="text.primary"
        />
      )}
      <StudiersFigure deck={deck} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.Three, rowGap: Spacing.One },
})
