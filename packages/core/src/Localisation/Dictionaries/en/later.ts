import { Accounts } from './Accounts'
import { Activity } from './Activity'
import { AI } from './AI'
import { CardStyle } from './CardStyle'
import { Deck } from './Deck'
import { DeckSettings } from './DeckSettings'
import { Decks } from './Decks'
import { Editor } from './Editor'
import { Import } from './Import'
import { Languages } from './Languages'
import { Learning } from './Learning'
import { Library } from './Library'
import { Notes } from './Notes'
import { YearInReview } from './YearInReview'

/** What only the app's home and the screens above it say. */
export const laterEnglish = {
  ...Accounts,
  ...AI,
  ...Activity,
  ...CardStyle,
  ...Deck,
  ...DeckSettings,
  ...Decks,
  ...Editor,
  ...Import,
  ...Languages,
  ...Learning,
  ...Library,
  ...Notes,
  ...YearInReview,
}
