import type { Note } from '@core/Models/Note'
import { buildNote } from '@core/Testing/Builders/buildNote'
import {
  calculateNewSelectedNoteStateByTogglingNote,
  checkIfAllNotesAreFrozen,
  checkIfAllNotesAreReversed,
  DEFAULT_SELECTED_NOTES_STATE,
  type SelectedNotes,
  selectAllButOne,
  selectEveryNote,
} from './notesSelection'

/** Notes by name and number of cards: "a1 b4". A "*" marks a cloze. */
const list = (text: string): Note[] =>
  text.split(' ').map(word => {
    const [, id = '', count, star] = /^([a-z]+)(\d+)(\*?)$/.exec(word) ?? []
    return buildNote({ id, numberOfCards: Number(count), label: { type: star ? 'cloze' : null } })
  })
const manyNotes = (length: number) =>
  Array.from({ length }, (_, index) => buildNote({ id: `n${index}`, numberOfCards: 1 }))

/** "a b: 5" for the notes a and b with five cards. */
const describeSelection = ({ noteIds, totalNumberOfCards, isSelectionActive }: SelectedNotes) =>
  isSelectionActive ? `${noteIds.join(' ')}: ${totalNumberOfCards}` : 'none'

/** Clicks in a row; "+c" is a click with Shift. */
function click(notes: Note[], clicks: string, start = DEFAULT_SELECTED_NOTES_STATE): SelectedNotes {
  const lastAdded = {}
  return clicks.split(' ').reduce((selectedNotes, word) => {
    const noteId = word.replace('+', '')
    const numberOfCards = notes.find(({ id }) => id === noteId)?.numberOfCards ?? 0
    const isShiftPressed = word.startsWith('+')
    return calculateNewSelectedNoteStateByTogglingNote({
      selectedNotes,
      noteId,
      numberOfCards,
      shownNotes: notes,
      lastAdded,
      isShiftPressed,
    })
  }, start)
}

it.each([
  ['notes count with their cards', 'a1 b4 c2', 'a b', 'a b: 5'],
  ['a second click deselects a note', 'a1 b4 c2', 'a b a', 'b: 4'],
  ['deselecting the last note ends the selection', 'a1 b4 c2', 'a a', 'none'],
  ['a note without cards can be deselected', 'a0 b4', 'a b a', 'b: 4'],
  ['a note that does not fit is not added', 'a140 b11 c10', 'a b c', 'a c: 150'],
  ['a note with too many cards can be selected alone', 'a151 b1', 'a b', 'a: 151'],
  ['a range runs towards the click', 'a1 b1 c1 d1 e1', 'd +b', 'd c b: 3'],
  ['the next range starts at the end of the last one', 'a1 b1 c1 d1 e1', 'a +c +e', 'a b c d e: 5'],
  ['a first click with Shift selects one note', 'a1 b1 c1', '+c', 'c: 1'],
  ['Shift on a selected note deselects only that one', 'a1 b1 c1', 'a +c +b', 'a c: 2'],
  ['a range from a note that left the list is empty', 'a1 b1 c1', 'gone +b', ': 0'],
])('%s', (_, notes, clicks, expected) => {
  expect(describeSelection(click(list(notes), clicks))).toBe(expected)
})

test('a range stops at 150 notes', () => {
  const { noteIds } = click(manyNotes(400), 'n10 +n399')
  expect([noteIds.length, noteIds.at(-1)]).toEqual([150, 'n159'])
})

it.each([
  ['a note at the top', 'a4 b148 c1', 'a', 'b c: 149'],
  ['the last note, after one that exceeds the limit', 'a100 b60 c50 d1', 'd', 'a c: 150'],
  ['the only note', 'a1', 'a', 'none'],
])('deselecting a note after "Select all" leaves the others: %s', (_, notes, leftOut, expected) => {
  expect(describeSelection(selectAllButOne(list(notes), leftOut))).toBe(expected)
})

test('a note that is deselected after "Select all" is left out, also far down the list', () => {
  const { noteIds } = selectAllButOne(manyNotes(400), 'n300')
  expect([noteIds.length, noteIds.includes('n300')]).toEqual([150, false])
  expect(selectAllButOne(manyNotes(400), 'n3').noteIds).not.toContain('n3')
})

test('clozes and hidden pictures cannot be reversed, however they were selected', () => {
  const mask = { group: 1, x: 0, y: 0, width: 1, height: 1, angle: 0 }
  const occluded = buildNote({
    id: 'io',
    fieldAttachmentsMap: { front: [{ id: 1, io: { hideAll: false, masks: [mask] } }] },
  })
  const notes = [...list('a1 b2*'), occluded]
  for (const selection of [selectEveryNote(notes), click(notes, 'a +io'), click(notes, 'io b a')]) {
    expect(selection.noteIdsToReverse).toEqual(['a'])
    expect(selection.noteIds).toHaveLength(3)
  }
  expect(click(notes, 'a', selectEveryNote(notes)).noteIdsToReverse).toEqual([])
})

test('all selected notes count as frozen or reversed unless a loaded one is not', () => {
  const notes = [
    buildNote({ id: 'a', isFrozen: true, label: { type: 'reversed' } }),
    buildNote({ id: 'b', isFrozen: false, label: { type: null } }),
  ]
  for (const check of [checkIfAllNotesAreFrozen, checkIfAllNotesAreReversed]) {
    expect([['a'], ['a', 'b'], ['a', 'not loaded'], []].map(ids => check(notes, ids))).toEqual([
      true,
      false,
      true,
      true,
    ])
  }
})
