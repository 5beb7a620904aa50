import { createCardsFromOtherLanguage, findLanguage } from './cardsFromOtherLanguage.ts'
import { createCardsFromText } from './cardsFromText.ts'
import { Dictionary } from './Dictionary.ts'

const dictionary = new Dictionary()
const listCards = (text: string) => {
  const language = findLanguage(text)
  const cards = language
    ? createCardsFromOtherLanguage(text, language, ['definition', 'fill'])
    : createCardsFromText(text, ['definition', 'question'], dictionary)
  return cards.map(({ front, back }) => [front, back].filter(Boolean).join(' → '))
}

test('the points of a slide are sentences, and its title is none', () => {
  const slide = `Lecture 4: The nervous system
    What is a neuron?
    • Neurons are cells that transmit
    electrical signals
    • Myelin is a fatty substance found in the
    Schwann cells
    Key terms:
    \uf0b7 Dopamine: reward and motivation
    \uf0b7 Serotonin – mood and sleep`
  expect(listCards(slide)).toEqual([
    'Neurons → Cells that transmit electrical signals',
    'Myelin → A fatty substance found in the Schwann cells',
    'Dopamine → Reward and motivation',
    'Serotonin → Mood and sleep',
  ])
})

test.each([
  [
    'a sentence on two pages',
    'Osmosis is the movement of water\n\nacross a membrane.',
    'Osmosis → The movement of water across a membrane',
  ],
  [
    'a title of two words',
    'World War II ended in 1945 with a treaty [12].',
    'When did World War II end with a treaty? → In 1945',
  ],
  [
    'a field of study',
    'Economics was called the dismal science.',
    'Who or what was called the dismal science? → Economics',
  ],
  [
    'what cannot be',
    'Energy cannot be created or destroyed.',
    'What cannot be created or destroyed? → Energy',
  ],
  [
    'a German neuter noun',
    'Das Gehirn ist das wichtigste Organ des Körpers.',
    'Gehirn → Das wichtigste Organ des Körpers',
  ],
  [
    'many things in German',
    'Neuronen sind Zellen, die Signale mit Strom leiten.',
    'Neuronen → Zellen, die Signale mit Strom leiten',
  ],
])('%s', (_name, text, card) => expect(listCards(text)).toEqual([card]))

test.each([
  'Banks failed because many people withdrew their savings at once.',
  '2. What is hypertension in the human body?',
  'Viruses are not living organisms.',
])('nothing is asked about %j', text => expect(listCards(text)).toEqual([]))
