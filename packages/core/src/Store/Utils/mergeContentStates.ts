import { type ContentState, NOT_STARTED_CONTENT_STATE, SUCCESS_CONTENT_STATE } from './ContentState'

/** The common state of several loads that are shown together. The first one that is loading or failed decides. */
export const mergeContentStates = (states: readonly ContentState[]): ContentState =>
  states.find(({ state }) => state === 'loading' || state === 'failed') ??
  (states.every(({ state }) => state === 'success') ? SUCCESS_CONTENT_STATE : NOT_STARTED_CONTENT_STATE)
