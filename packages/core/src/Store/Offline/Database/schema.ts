/** Followed by the account's id, so that grades are never sent for another user. */
export const DB_NAME = 'lumeno'

/** Columns with JSON values. */
export const JSON_COLUMNS = [
  'front',
  'back',
  'fieldAttachmentUrls',
  'fieldAttachmentsMap',
  'fields',
  'label',
  'answerButtons',
  'attachmentsUrls',
  'textToSpeechMap',
] as const

export const PLAIN_COLUMNS = [
  'hasAudio',
  'hasImage',
  'isReversed',
  'learningState',
  'libraryNoteId',
  'nextReviewAt',
  'templateId',
  'deckId',
  'rootDeckId',
  'algorithmType',
] as const

/** `isLearned` exists only on the device: the card was answered here and has no new date yet. */
const CARDS_SCHEMA = `
  CREATE TABLE cards (
    id TEXT PRIMARY KEY NOT NULL,
    front TEXT NOT NULL,
    back TEXT NOT NULL,
    fieldAttachmentUrls TEXT NOT NULL,
    fieldAttachmentsMap TEXT NOT NULL,
    fields TEXT NOT NULL,
    hasAudio INTEGER NOT NULL,
    hasImage INTEGER NOT NULL,
    isReversed INTEGER NOT NULL,
    label TEXT NOT NULL,
    learningState TEXT NOT NULL,
    libraryNoteId TEXT NOT NULL,
    nextReviewAt INTEGER,
    templateId TEXT NOT NULL,
    deckId INTEGER NOT NULL,
    rootDeckId INTEGER NOT NULL,
    algorithmType TEXT NOT NULL,
    answerButtons TEXT NOT NULL,
    attachmentsUrls TEXT NOT NULL,
    isLearned INTEGER NOT NULL DEFAULT 0
  );`

/** Grades given offline that the service does not have yet. */
const REVIEW_LOG_SCHEMA = `
  CREATE TABLE review_log (
    id TEXT PRIMARY KEY NOT NULL,
    cardId TEXT NOT NULL,
    deckId INTEGER NOT NULL,
    answer TEXT NOT NULL,
    created_at INTEGER NOT NULL
  );`

/**
 * Decks with requested changes that have not been stored. The service sends each change only once, so after a lost
 * answer it must send all cards again.
 */
const UNFINISHED_PULLS_SCHEMA = 'CREATE TABLE unfinished_pulls (rootDeckId INTEGER PRIMARY KEY);'

/** Each entry migrates to the version of its position, starting at 1. Never change a released one: add a new one. */
export const SCHEMA_MIGRATIONS = [
  CARDS_SCHEMA + REVIEW_LOG_SCHEMA,
  'ALTER TABLE review_log ADD COLUMN review_duration_ms INTEGER NOT NULL DEFAULT 0;',
  // Adds speech for offline study, and an index that finds a deck's next card without reading all others.
  `ALTER TABLE cards ADD COLUMN textToSpeechMap TEXT NOT NULL DEFAULT '{"front":[],"back":[]}';
   CREATE INDEX cards_to_study ON cards (rootDeckId, isLearned, learningState, nextReviewAt);
   ${UNFINISHED_PULLS_SCHEMA}`,
]
