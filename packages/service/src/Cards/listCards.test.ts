import { listCards, matchCards, toCardKey } from './listCards.ts'
import type { Mask, NoteContent } from './NoteContent.ts'

const createNote = (front: string, options: Partial<NoteContent> = {}): NoteContent => ({
  fields: { front_side: front, back_side: 'back' },
  attachments: {},
  isReversed: false,
  ...options,
})

const createMask = (group: number, x: number): Mask => ({ group, x, y: 0, width: 100, height: 20, angle: 0 })

const withMasks = (...masks: Mask[]) =>
  createNote('', { attachments: { front_side: [{ id: 5, io: { hideAll: false, masks } }] } })

const clozes = Array.from({ length: 200 }, (_, index) => `{{c${index + 1}::word}}`)

test.each<[string, NoteContent, string[]]>([
  ['plain', createNote('a'), ['plain']],
  ['without any text', createNote('', { fields: {} }), ['plain']],
  ['reversed', createNote('a', { isReversed: true }), ['plain', 'reversed']],
  [
    'clozes: one card a number, in their order, reversing ignored',
    createNote('{{c2::b}} {{C10::c}} {{c2::d}} {{c1::e}}', { isReversed: true }),
    ['cloze:1', 'cloze:2', 'cloze:10'],
  ],
  ['no cloze: no number, not closed, over two lines', createNote('{{c::a}} {{c2::b\n}} {{c1::c'), ['plain']],
  ['two hundred clozes', createNote(clozes.join(' ')), clozes.map((_, index) => `cloze:${index + 1}`)],
  [
    'masks: one card a group',
    withMasks(createMask(2, 0), createMask(1, 9), createMask(2, 50)),
    ['mask:1:5', 'mask:2:5'],
  ],
  ['a picture without masks', withMasks(), ['plain']],
  [
    'a masked picture that the other side shows as it is',
    createNote('', {
      attachments: {
        ...withMasks(createMask(1, 0)).attachments,
        back_side: withMasks().attachments.front_side ?? [],
      },
    }),
    ['mask:1:5'],
  ],
])('cards of a note: %s', (_name, note, keys) => {
  expect(listCards(note).map(toCardKey)).toEqual(keys)
})

const moved = (mask: Mask, x: number, group = mask.group) => ({ ...mask, x: mask.x + x, group })
const [first, second, third] = [createMask(1, 0), createMask(2, 200), createMask(3, 400)]

test.each<[string, NoteContent, NoteContent, Record<string, string>]>([
  ['a text edit', createNote('a'), createNote('b'), { plain: 'plain' }],
  ['reverse mode on', createNote('a'), createNote('a', { isReversed: true }), { plain: 'plain' }],
  ['a cloze goes', createNote('{{c1::a}} {{c2::b}}'), createNote('a {{c2::b}}'), { 'cloze:2': 'cloze:2' }],
  [
    'the first mask goes and the others are numbered anew',
    withMasks(first, second, third),
    withMasks(moved(second, 1.5, 1), moved(third, -0.5, 2)),
    { 'mask:1:5': 'mask:2:5', 'mask:2:5': 'mask:3:5' },
  ],
  [
    'a mask moves far away',
    withMasks(first, second),
    withMasks(moved(first, 900), second),
    { 'mask:1:5': 'mask:1:5', 'mask:2:5': 'mask:2:5' },
  ],
])('cards that stay after an edit: %s', (_name, before, after, matches) => {
  expect(Object.fromEntries(matchCards(before, after))).toEqual(matches)
})
