import { SiriShortcuts } from '@core/Services/SiriShortcuts/SiriShortcuts'
import { takeEvery } from 'typed-redux-saga'
import { decksRemovedAction } from '../Decks/DeckEvents'

/** Siri must not go on offering a deck that has been deleted or left. */
export function* SiriShortcutsSaga() {
  yield* takeEvery(decksRemovedAction, ({ payload }) => SiriShortcuts.clearForDecks(payload.decks))
}
