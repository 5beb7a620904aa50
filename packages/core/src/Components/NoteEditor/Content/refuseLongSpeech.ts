import { CardSideKey } from '@core/Models/Card'
import type { NoteOrCardFields } from '@core/Models/Note'
import { checkSomeTTSReachedLimit } from '@editor/Content/speechText'
import { showTTSCharacterLimitAlert } from './showTTSCharacterLimitAlert'

/** True, with an alert, when a side wants more spoken at once than the speech service takes. */
export function refuseLongSpeech(fields: NoteOrCardFields): boolean {
  const isTooLong = [CardSideKey.front, CardSideKey.back].some(side => checkSomeTTSReachedLimit(fields[side]))
  if (isTooLong) showTTSCharacterLimitAlert()
  return isTooLong
}
