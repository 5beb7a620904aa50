import type { Deck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'

const IMPORTING_STATES: readonly DeckState[] = [
  DeckState.notesImporting,
  DeckState.cloning,
  DeckState.duplicating,
]

export const checkIsDeckImportingNotes = (state: DeckState) => IMPORTING_STATES.includes(state)

export const checkIsNotesImportingInDecks = (decks: readonly Pick<Deck, 'state'>[]) =>
  decks.some(({ state }) => checkIsDeckImportingNotes(state))
