import { answerInParts } from '../Server/answerInParts.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { listCardRecords } from './CardRecord.ts'
import { limitText } from './limitText.ts'

/** A list of cards, as many as one answer has room for. The details of a single note need all of its cards. */
export function answerCards(c: ServiceContext, userId: number, cardIds: readonly number[]) {
  const { db, origin } = c.var
  const shown = limitText(db, cardIds, { isFirstNoteWhole: true })
  return answerInParts(c, listCardRecords(db, userId, shown, origin))
}
