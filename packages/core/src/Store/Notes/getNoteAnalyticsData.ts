import type { DeckId } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { sortAndDedupeRichTools } from '@core/Services/Analytics/deckAnalytics'
import { getNoteRichTools } from '../Decks/Rules/getNoteRichTools'

/** The properties of all events about a single note. */
export const getNoteAnalyticsData = (note: Note, deckId: DeckId) => ({
  card_id: String(note.id),
  deck_id: String(deckId),
  applied_rich_tool: sortAndDedupeRichTools(getNoteRichTools(note)),
  type: note.source ?? 'added',
})
