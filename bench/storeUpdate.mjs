import { configureStore } from '@reduxjs/toolkit'
import { loadSource } from './lib/loadSource.mjs'
import { median } from './lib/median.mjs'

const LARGE = 10_000
const SMALL = 100
const ROUNDS = 50
const DECK = 1

const createNote = id => ({
  id: String(id),
  deckId: DECK,
  fields: { front_side: `<p>Question ${id}</p>`, back_side: `<p>Answer ${id}</p>` },
  fieldAttachmentsMap: { front_side: [], back_side: [] },
  numberOfCards: 1,
  isFrozen: false,
})

function timeUpdates(notesStore, count) {
  const { notesReducer, loadNotesSucceededAction, updateNoteSucceededAction } = notesStore
  const store = configureStore({
    reducer: { notes: notesReducer },
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false }),
  })
  // The selectors that the list of a deck runs after each change.
  const selectors = [
    notesStore.selectNotes(DECK),
    notesStore.selectHasMoreNotes(DECK),
    notesStore.selectIsNotesListLoaded(DECK),
    notesStore.selectNotesContentState,
    notesStore.selectNote(DECK, String(count - 1), false),
  ]
  const times = { add: [], change: [] }
  const time = (name, action) => {
    const start = performance.now()
    store.dispatch(action)
    for (const select of selectors) select(store.getState())
    times[name].push(performance.now() - start)
  }
  for (let round = 0; round < ROUNDS; round++) {
    // The service answers a new note with the whole list.
    const notes = Array.from({ length: count + 1 }, (_, id) => createNote(id))
    time('add', loadNotesSucceededAction({ params: { deckId: DECK, offset: 0, limit: count + 50 }, notes }))
    const id = String((round * 7919) % count)
    const note = { ...createNote(id), isFrozen: true }
    time('change', updateNoteSucceededAction({ deckId: DECK, initialNoteId: id, note }))
  }
  return { add: median(times.add), change: median(times.change) }
}

/** Adds or changes a note in the app's store, and runs all selectors of the notes list. */
export async function measureStoreUpdate() {
  const notesStore = await loadSource('@core/Store/Notes/NotesSlice', '@core/Store/Notes/NotesSelectors')
  const [large, small] = [timeUpdates(notesStore, LARGE), timeUpdates(notesStore, SMALL)]
  const of = `${SMALL} notes`
  return [
    {
      name: `A new note in a store of ${LARGE}`,
      value: large.add,
      unit: 'ms',
      aim: 16,
      base: small.add,
      of,
    },
    { name: '  a changed note', value: large.change, unit: 'ms', aim: 16, base: small.change, of },
  ]
}
