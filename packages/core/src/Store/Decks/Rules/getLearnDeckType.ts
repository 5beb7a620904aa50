import type { Deck } from '@core/Models/Deck'
import { DeckSource } from '@core/Models/DeckEnums'
import { checkIsOwnedDeck, type SharedRecord } from './checkIsOwnedDeck'

type Origin = Pick<Deck, 'source' | 'clonedFromLibrary'> & SharedRecord

const FILE_SOURCES: readonly unknown[] = [
  DeckSource.importedAnki,
  DeckSource.importedCSV,
  DeckSource.importedOFC,
]

export const checkIsImportedDeck = ({ source }: Pick<Deck, 'source'>) => FILE_SOURCES.includes(source)

/** Only the user's own work can be published in the library. */
export const checkIsDeckPublishEnabled = (deck: Origin): boolean =>
  !deck.clonedFromLibrary &&
  !checkIsImportedDeck(deck) &&
  deck.source !== DeckSource.clonedFromPublishedDeck &&
  checkIsOwnedDeck(deck)

/** The deck's type in analytics. */
export function getLearnDeckType(deck: Origin): 'imported' | 'library' | 'owned' | 'shared' {
  if (checkIsImportedDeck(deck)) return 'imported'
  if (deck.clonedFromLibrary) return 'library'
  return checkIsOwnedDeck(deck) ? 'owned' : 'shared'
}
