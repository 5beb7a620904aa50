import { original, type PayloadAction } from '@reduxjs/toolkit'
import type { DecksState } from '../DecksState'

/**
 * Creates a reducer from a function on the plain state. Reading hundreds of decks through a draft would be many times
 * slower.
 */
export const byRule =
  <Payload>(rule: (state: DecksState, payload: Payload) => DecksState) =>
  (draft: DecksState, { payload }: PayloadAction<Payload>): DecksState =>
    rule(original(draft) ?? draft, payload)
