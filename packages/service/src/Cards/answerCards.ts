import { answerInParts } from '../Server/answerInParts.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { listCardRecords } from './CardRecord.ts'
import { limitText } from './limitText.ts'

/** As many of the cards as one answer has room for, and all of the first note: its details show them together. */
export function answerCards(c: ServiceContext, userId: number, cardIds: readonly number[]) {
  const { db, origin } = c.var
  const shown = limitText(db, cardIds, { isFirstNoteWhole: true })
  return answerInParts(c, listCardRecords(db, userId, shown, origin))
}
