import type { Deck, DeckId } from '@core/Models/Deck'
import type { DecksState, FolderData } from '../DecksState'
import { indexById } from './indexById'

const mapDecks = <Data extends FolderData>(data: Data, changed: ReadonlyMap<DeckId, Deck>): Data =>
  data.decks.some(({ id }) => changed.has(id))
    ? { ...data, decks: data.decks.map(deck => changed.get(deck.id) ?? deck) }
    : data

/** Replaces records in place, for changes that do not affect the light tree. */
export function replaceDecks(state: DecksState, decks: readonly Deck[]): DecksState {
  if (!decks.length) return state
  const changed = indexById(decks)
  const folders = Object.entries(state.folders).map(([id, data]) => [id, mapDecks(data, changed)])
  return { ...mapDecks(state, changed), folders: Object.fromEntries(folders) }
}

export function findDeckInState(
  { decks, folders }: Pick<DecksState, 'decks' | 'folders'>,
  deckId: DeckId | undefined,
): Deck | undefined {
  if (deckId === undefined) return undefined
  for (const data of [{ decks }, ...Object.values(folders)]) {
    const deck = data.decks.find(({ id }) => id === deckId)
    if (deck) return deck
  }
  return undefined
}

export function changeDeck(state: DecksState, deckId: DeckId, change: (deck: Deck) => Deck): DecksState {
  const deck = findDeckInState(state, deckId)
  return deck ? replaceDecks(state, [change(deck)]) : state
}
