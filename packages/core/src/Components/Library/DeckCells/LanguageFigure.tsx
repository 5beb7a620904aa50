import { LanguageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { SUPPORTED_LANGUAGES } from '@core/Localisation/Languages'
import { translationTable } from '@core/Localisation/TranslationTable'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { TextWithIcon } from '../Common/TextWithIcon'

/** Shown for decks in another language than the app's. */
export function LanguageFigure({ language }: Pick<LibraryDeck, 'language'>) {
  const name = SUPPORTED_LANGUAGES.find(({ short }) => short === language)?.full
  if (!name || translationTable.getLocale().startsWith(`${language}`)) return null
  return <TextWithIcon icon={LanguageIcon} label={name} />
}
