import { type ContentState, NOT_STARTED_CONTENT_STATE, SUCCESS_CONTENT_STATE } from './ContentState'

/** How far several loads have come that are shown together. The first that runs or failed speaks for all. */
export const mergeContentStates = (states: readonly ContentState[]): ContentState =>
  states.find(({ state }) => state === 'loading' || state === 'failed') ??
  (states.every(({ state }) => state === 'success') ? SUCCESS_CONTENT_STATE : NOT_STARTED_CONTENT_STATE)
