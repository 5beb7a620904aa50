import { StudyIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { TextWithIcon } from '../Common/TextWithIcon'

type Props = { deck: Pick<LibraryDeck, 'rating' | 'studiersCount'> }

/** The number of people who study a deck. Hidden at 0 if the deck has a rating. */
export function StudiersFigure({ deck: { rating, studiersCount } }: Props) {
  if (studiersCount > 0) {
    return (
      <TextWithIcon
        icon={StudyIcon}
        label={CoreI18n.t('Deck_preview_studiers', { studiersCount })}
        labelColorToken="text.primary"
      />
    )
  }
  if (rating.count > 0) return null
  return <TextWithIcon icon={StudyIcon} label={CoreI18n.t('LibraryDeck_no_studiers')} />
}
