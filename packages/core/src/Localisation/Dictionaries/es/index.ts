import { Accounts } from './Accounts'
import { Activity } from './Activity'
import { AI } from './AI'
import { CardStyle } from './CardStyle'
import { Common } from './Common'
import { Deck } from './Deck'
import { DeckSettings } from './DeckSettings'
import { Decks } from './Decks'
import { Editor } from './Editor'
import { Import } from './Import'
import { Languages } from './Languages'
import { Learning } from './Learning'
import { Library } from './Library'
import { Notes } from './Notes'
import { Onboarding } from './Onboarding'
import { Spoken } from './Spoken'
import { YearInReview } from './YearInReview'

export const translation = {
  ...AI,
  ...Accounts,
  ...Activity,
  ...CardStyle,
  ...Common,
  ...Deck,
  ...DeckSettings,
  ...Decks,
  ...Editor,
  ...Import,
  ...Languages,
  ...Learning,
  ...Library,
  ...Notes,
  ...Onboarding,
  ...Spoken,
  ...YearInReview,
}
