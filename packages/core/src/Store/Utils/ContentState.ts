/** The loading state of a list, a screen or a slice. */
export type ContentState = {
  state: 'notStarted' | 'loading' | 'success' | 'failed'
  /** Set in the state "failed", if the error is known. */
  error?: unknown
}

export const NOT_STARTED_CONTENT_STATE: ContentState = { state: 'notStarted' }
export const LOADING_CONTENT_STATE: ContentState = { state: 'loading' }
export const SUCCESS_CONTENT_STATE: ContentState = { state: 'success' }
export const EMPTY_FAILED_CONTENT_STATE: ContentState = { state: 'failed' }

export function createFailedContentState(error: unknown): ContentState {
  return { state: 'failed', error }
}
