import { SyncStorage } from '@core/Storage/SyncStorage'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { createNotesListStore } from './createNotesListStore'

const notes = ['a', 'b', 'c'].map(id => buildNote({ id, numberOfCards: 2 }))
const [a, b] = notes
if (!a || !b) throw new Error('There are no notes')

beforeAll(() => SyncStorage.init())

const open = () => {
  const store = createNotesListStore()
  const toggle = (noteId: string, isShiftPressed = false) =>
    store.getState().toggleNote({ noteId, numberOfCards: 2, shownNotes: notes, isShiftPressed })
  return { get: store.getState, toggle }
}

test('an action on one note is about that note alone, whatever is selected', () => {
  const { get } = open()
  get().selectAllNotes(notes)
  get().openMoveNote(b)
  get().openDuplicateNote(b)
  const alone = { noteIds: ['b'], numberOfCards: 2, isSelectAll: false }
  expect([get().moveTarget, get().duplicateTarget]).toEqual([alone, alone])

  get().openMoveNote()
  expect(get().moveTarget).toEqual({ noteIds: ['a', 'b', 'c'], numberOfCards: 6, isSelectAll: true })
})

test('a sheet keeps to the notes for which it was opened', () => {
  const { get, toggle } = open()
  toggle('a')
  get().openMoveNote()
  toggle('b')
  expect(get().moveTarget?.noteIds).toEqual(['a'])
  get().closeMoveNote()
  expect(get().selectedNotes.noteIds).toEqual(['a', 'b'])
})

test('a range never starts in a selection that has ended', () => {
  const { get, toggle } = open()
  toggle('a')
  get().resetSelectedNotes()
  toggle('c', true)
  expect(get().selectedNotes.noteIds).toEqual(['c'])
})

test('deselecting a note ends "Select all"', () => {
  const { get, toggle } = open()
  get().selectAllNotes(notes)
  toggle('b')
  get().openMoveNote()
  expect(get().moveTarget).toEqual({ noteIds: ['a', 'c'], numberOfCards: 4, isSelectAll: false })
})

test('the preview comes back only after an action that was started from it', () => {
  const { get, toggle } = open()
  get().openNotePreviewBulletin('a')
  get().closeNotePreviewBulletin(true)
  get().reopenNotePreviewBulletinIfNeeded('b')
  expect(get().notePreviewId).toBe('b')

  get().closeNotePreviewBulletin(true)
  // The alert of the last action was dismissed, and this action is started in the list.
  get().openNoteActionsPopup(a, { top: 0, left: 0, side: 'left' })
  get().reopenNotePreviewBulletinIfNeeded('a')
  expect(get().notePreviewId).toBeUndefined()

  get().closeNotePreviewBulletin(true)
  toggle('a')
  get().reopenNotePreviewBulletinIfNeeded('a')
  expect(get().notePreviewId).toBeUndefined()
})
