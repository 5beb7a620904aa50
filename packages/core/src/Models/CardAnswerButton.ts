import { type Infer, string, type } from 'superstruct'
import { enumOf, type ValueOf } from './enumOf'

/** The first four are for spaced repetition, the last two for speed learning. */
export const CardAnswerButtonType = {
  again: 'again',
  easy: 'easy',
  hard: 'hard',
  good: 'good',
  notQuite: 'study_again',
  gotIt: 'got_it',
} as const
export type CardAnswerButtonType = ValueOf<typeof CardAnswerButtonType>

export const CardAnswerButtonSchema = type({
  type: enumOf(CardAnswerButtonType),
  /** When the card would return, as a text for the user. */
  repeat: string(),
})
export type CardAnswerButton = Infer<typeof CardAnswerButtonSchema>

const MEMBERS = Object.keys(CardAnswerButtonType) as (keyof typeof CardAnswerButtonType)[]

/** The name of a grade, which is also the key of its colours in the themes. */
export function keyFromValue(value: string): keyof typeof CardAnswerButtonType | undefined {
  return MEMBERS.find(member => CardAnswerButtonType[member] === value)
}
