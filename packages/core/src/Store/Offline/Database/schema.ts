/** The account's id follows it, so that nobody's grades are sent in another name. */
export const DB_NAME = 'lumeno'

/** Columns that hold a value as JSON text. */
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

/** `isLearned` is set on the device alone: the card was answered here and has not been rescheduled since. */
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

/** Grades given without a connection that the service does not have yet. */
const REVIEW_LOG_SCHEMA = `
  CREATE TABLE review_log (
    id TEXT PRIMARY KEY NOT NULL,
    cardId TEXT NOT NULL,
    deckId INTEGER NOT NULL,
    answer TEXT NOT NULL,
    created_at INTEGER NOT NULL
  );`

/**
 * Decks whose changes were asked for and have not been written here. The service tells each change once, so after a
 * lost answer it has to send all cards again.
 */
const UNFINISHED_PULLS_SCHEMA = 'CREATE TABLE unfinished_pulls (rootDeckId INTEGER PRIMARY KEY);'

/** Each leads to the version of its place, counted from 1. What has been released never changes: add a step. */
export const SCHEMA_MIGRATIONS = [
  CARDS_SCHEMA + REVIEW_LOG_SCHEMA,
  'ALTER TABLE review_log ADD COLUMN review_duration_ms INTEGER NOT NULL DEFAULT 0;',
  // Speech is heard offline too, and the next card is found without reading those of all other decks.
  `ALTER TABLE cards ADD COLUMN textToSpeechMap TEXT NOT NULL DEFAULT '{"front":[],"back":[]}';
   CREATE INDEX cards_to_study ON cards (rootDeckId, isLearned, learningState, nextReviewAt);
   ${UNFINISHED_PULLS_SCHEMA}`,
]
