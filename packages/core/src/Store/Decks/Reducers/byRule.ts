import { original, type PayloadAction } from '@reduxjs/toolkit'
import type { DecksState } from '../DecksState'

/**
 * A reducer from a rule that takes the plain state and gives a new one: to walk hundreds of decks through a draft
 * takes many times as long.
 */
export const byRule =
  <Payload>(rule: (state: DecksState, payload: Payload) => DecksState) =>
  (draft: DecksState, { payload }: PayloadAction<Payload>): DecksState =>
    rule(original(draft) ?? draft, payload)
