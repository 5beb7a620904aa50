import { createHash } from 'node:crypto'
import { rmSync } from 'node:fs'
import type { DatabaseSync } from 'node:sqlite'
import { countCreatedCards } from '../Accounts/users.ts'
import { openClozes } from '../Cards/createPreview.ts'
import { fromCardKey, toCardKey } from '../Cards/listCards.ts'
import type { NoteContent } from '../Cards/NoteContent.ts'
import { checkIsWithinLimits } from '../Cards/saveCards.ts'
import { prepareOnce } from '../Database/prepareOnce.ts'
import { DEFAULT_TEMPLATE } from '../Decks/deckTemplates.ts'
import type { JobKind } from '../Jobs/JobKind.ts'
import { saveSchedule } from '../Learning/CardProgress.ts'
import { createPicturePath, findOrAddPicture, removeUnusedPictures } from '../Notes/pictures.ts'
import { createNote } from '../Notes/saveNote.ts'
import { getDayStart } from '../Scheduler/Day.ts'
import { isSpeedGrade } from '../Scheduler/Scheduler.ts'
import { MEDIA_LINK, type PackageNote, type PackageProgress } from '../TavoPackage/PackageNote.ts'
import { getStagedPath, StagedDecks } from './StagedDecks.ts'

export interface ImportData {
  /** Names the staged file, and makes the addresses of its pictures. */
  key: string
  rootId: number
  /** Each deck of the package and what became of it. */
  decks: [packageId: number, deckId: number][]
  /** The last note that has been taken over. */
  noteId: number
  isDone?: true
}

/** Others are answered between two steps. */
const STEP_MS = 6

interface Importer {
  db: DatabaseSync
  userId: number
  now: number
  timezoneOffset: number
  isSpeedLearning: boolean
  data: ImportData
  staged: StagedDecks
}

/** Takes the notes of a staged deck file over into the decks that the request has made for them. */
export const importPackageJob: JobKind<ImportData> = {
  step(db, { data, processed, userId, now }) {
    const path = getStagedPath(db, data.key)
    if (data.isDone) {
      // Only now is it written down that nothing of the file is needed any more.
      rmSync(path, { force: true })
      return { processed, data: null }
    }
    const staged = new StagedDecks(path)
    try {
      const end = performance.now() + STEP_MS
      const importer = { db, userId, now, data, staged, ...loadStudyForm(db, userId, data.rootId) }
      let [count, cardsCount, noteId] = [0, 0, data.noteId]
      for (const { id, note } of staged.readNotes(data.noteId)) {
        cardsCount += addNote(importer, note)
        count += 1
        noteId = id
        if (performance.now() > end) break
      }
      countCreatedCards(db, userId, cardsCount)
      return { processed: processed + count, data: count ? { ...data, noteId } : { ...data, isDone: true } }
    } finally {
      staged.close()
    }
  },

  /** The deck itself stays and says that it could not be processed. */
  undo(db, { data, userId }) {
    db.prepare('DELETE FROM decks WHERE parent_id = ?').run(data.rootId)
    db.prepare('DELETE FROM notes WHERE deck_id = ?').run(data.rootId)
    db.prepare(`UPDATE decks SET state = 'processing_failed' WHERE id = ?`).run(data.rootId)
    while (removeUnusedPictures(db, userId));
    rmSync(getStagedPath(db, data.key), { force: true })
  },
}

function loadStudyForm(db: DatabaseSync, userId: number, rootId: number) {
  const row = db
    .prepare(`
      SELECT timezone_offset, algorithm_preset FROM users JOIN deck_members ON user_id = users.id
      WHERE users.id = ? AND deck_id = (SELECT root_id FROM decks WHERE id = ?)`)
    .get(userId, rootId)
  return {
    timezoneOffset: Number(row?.timezone_offset),
    isSpeedLearning: row?.algorithm_preset === 'speed_learning',
  }
}

/** Answers the number of its cards. */
function addNote(importer: Importer, note: PackageNote) {
  const { db, data, now } = importer
  const deckId = new Map(data.decks).get(note.deckId) ?? data.rootId
  // Its owner may delete a nested deck while the others are still being filled.
  if (!prepareOnce(db, 'SELECT 1 FROM decks WHERE id = ?').get(deckId)) return 0
  const { content, pictureIds } = createContent(importer, note)
  const newNote = { deckId, templateId: DEFAULT_TEMPLATE.id, content, source: note.source ?? 'imported' }
  const { id, cardsCount } = createNote(db, newNote, note.createdAt ?? now)
  for (const [key, progress] of Object.entries(note.progress ?? {})) {
    addProgress(importer, { noteId: id, key: renameCard(key, pictureIds) }, progress)
  }
  return cardsCount
}

/** The note with the pictures and sounds under their new names. Those that the file does not hold are left out. */
function createContent({ db, userId, data, staged }: Importer, note: PackageNote) {
  const pictureIds = new Map<number, number>()
  const takeOver = (id: number) => {
    const key = createHash('sha256').update(`${data.key} ${id}`).digest('hex').slice(0, 32)
    const picture = findOrAddPicture(db, { userId, key, load: () => staged.findMedia(id) })
    if (picture) pictureIds.set(id, picture.id)
    return picture
  }
  const fields = Object.entries(note.fields).map(([field, html]) => [
    field,
    html.replace(MEDIA_LINK, (_, id: string) => {
      const picture = takeOver(Number(id))
      return picture ? createPicturePath(picture) : ''
    }),
  ])
  const attachments = Object.entries(note.attachments).map(([field, list]) => [
    field,
    list.flatMap(({ id, io }) => {
      const picture = takeOver(id)
      return picture ? { id: picture.id, io } : []
    }),
  ])
  const content: NoteContent = {
    fields: Object.fromEntries(fields),
    attachments: Object.fromEntries(attachments),
    isReversed: note.isReversed,
  }
  return { content: limitCards(content), pictureIds }
}

/** A text with more hidden words than a note can have cards is kept as a text. */
function limitCards(content: NoteContent): NoteContent {
  if (checkIsWithinLimits(content)) return content
  const fields = Object.entries(content.fields).map(([field, html]) => [field, openClozes(html)])
  return { ...content, fields: Object.fromEntries(fields), attachments: {} }
}

/** The card of a mask is named after its picture. */
function renameCard(key: string, pictureIds: ReadonlyMap<number, number>) {
  const kind = fromCardKey(key)
  if (kind.type !== 'mask') return key
  return toCardKey({ ...kind, attachmentId: String(pictureIds.get(Number(kind.attachmentId))) })
}

const FIND_PROGRESS = `
  SELECT card_progresses.id FROM cards JOIN card_progresses ON card_id = cards.id AND user_id = ?
  WHERE cards.note_id = ? AND key = ?`

function addProgress(
  { db, userId, timezoneOffset, isSpeedLearning }: Importer,
  { noteId, key }: { noteId: number; key: string },
  { isFrozen, lastReviewAt, ...schedule }: PackageProgress,
) {
  const row = prepareOnce(db, FIND_PROGRESS).get(userId, noteId, key)
  if (!row) return
  const id = Number(row.id)
  if (schedule.state !== 'new' && isSpeedGrade(schedule.state) === isSpeedLearning) {
    const { state, nextReviewAt } = schedule
    // Cards that are known come back at the beginning of a day.
    const isDaily = state === 'graduated' && nextReviewAt !== null
    const dueAt = isDaily ? getDayStart(nextReviewAt, timezoneOffset) : nextReviewAt
    saveSchedule(db, id, { ...schedule, nextReviewAt: dueAt }, lastReviewAt)
  }
  if (isFrozen) db.prepare(`UPDATE card_progresses SET status = 'frozen' WHERE id = ?`).run(id)
}
