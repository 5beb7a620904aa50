import { rewriteNote } from './rewriteNote.ts'

test.each([
  ['', '<p>glücklich</p>'],
  ['<p>froh</p>', '<p>froh</p><p>glücklich</p>'],
  ['<b>Glücklich</b>', '<b>Glücklich</b>'],
])('beside "%s", a translation comes once', (back_side, translated) =>
  expect(
    rewriteNote({
      skill: 'translate',
      prompt: '',
      language: 'de',
      fields: { front_side: 'happy', back_side },
    }),
  ).toEqual({ back_side: translated }),
)
