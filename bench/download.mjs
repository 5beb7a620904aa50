import { DatabaseSync } from 'node:sqlite'
import { loadSource } from './lib/loadSource.mjs'

const DECKS = 100
/** The most that the service gives a device for one deck. */
const CARDS = 200

const createDeck = deckId =>
  Array.from({ length: CARDS }, (_, index) => {
    const side = {
      tts: 'Word',
      rawHtml: `<div class="card">${'Some text. '.repeat(60)}</div>`,
      preview: 'Word',
    }
    return {
      id: `${deckId * CARDS + index}`,
      front: side,
      back: side,
      fieldAttachmentUrls: {},
      fieldAttachmentsMap: {},
      fields: { front_side: 'Some text', back_side: 'Some text' },
      hasAudio: false,
      hasImage: false,
      isReversed: false,
      label: { type: null },
      learningState: 'new',
      libraryNoteId: `${deckId * CARDS + index}`,
      nextReviewAt: null,
      templateId: 'basic',
      deckId,
      rootDeckId: deckId,
      algorithmType: 'spacedRepetition',
      answerButtons: [{ type: 'good', repeat: '15 min' }],
      attachmentsUrls: [],
      textToSpeechMap: { front: [], back: [] },
    }
  })

function open(migrations) {
  const database = new DatabaseSync(':memory:')
  for (const step of migrations) database.exec(step)
  return database
}

async function storeCards(source) {
  const { createCards, toRow, CARD_COLUMNS, SCHEMA_MIGRATIONS } = source
  // One after the other, as a device gets them: with all of them in memory, collecting garbage would drop frames.
  const decks = Array.from({ length: DECKS }, (_, index) => () => createDeck(index + 1))

  const app = open(SCHEMA_MIGRATIONS)
  let longestPreparation = 0
  let lastAnswer = 0
  const connection = {
    // On a device the database works beside the app: only the work before it can hold up a frame.
    query: async (sql, ...values) => {
      longestPreparation = Math.max(longestPreparation, performance.now() - lastAnswer)
      const rows = app.prepare(sql).all(...values)
      lastAnswer = performance.now()
      return rows
    },
  }
  let time = 0
  for (const create of decks) {
    const cards = create()
    const start = performance.now()
    app.exec('BEGIN')
    lastAnswer = performance.now()
    await createCards(connection, cards)
    app.exec('COMMIT')
    time += performance.now() - start
  }

  const bare = open(SCHEMA_MIGRATIONS)
  const insert = bare.prepare(
    `INSERT INTO cards (${CARD_COLUMNS.join()}) VALUES (${CARD_COLUMNS.map(() => '?').join()})`,
  )
  let base = 0
  for (const create of decks) {
    const cards = create()
    const start = performance.now()
    bare.exec('BEGIN')
    for (const card of cards) insert.run(...toRow(card))
    bare.exec('COMMIT')
    base += performance.now() - start
  }
  return [
    { name: `Storing ${DECKS * CARDS} downloaded cards`, value: time, unit: 'ms', base, of: 'bare inserts' },
    { name: '  longest time without a frame', value: longestPreparation, unit: 'ms', aim: 16 },
  ]
}

/** Each deck is stored in one transaction, and the user's grades are written between two of them. */
export async function measureDownload() {
  const source = await loadSource(
    '@core/Store/Offline/Database/cards',
    '@core/Store/Offline/Database/cardRows',
    '@core/Store/Offline/Database/schema',
  )
  // The first round also compiles the code.
  await storeCards(source)
  return storeCards(source)
}
