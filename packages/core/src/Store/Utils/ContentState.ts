/** How far the data of a list, a screen or a slice has come. */
export type ContentState = {
  state: 'notStarted' | 'loading' | 'success' | 'failed'
  /** With "failed", when the failure is known. */
  error?: unknown
}

export const NOT_STARTED_CONTENT_STATE: ContentState = { state: 'notStarted' }
export const LOADING_CONTENT_STATE: ContentState = { state: 'loading' }
export const SUCCESS_CONTENT_STATE: ContentState = { state: 'success' }
export const EMPTY_FAILED_CONTENT_STATE: ContentState = { state: 'failed' }

export function createFailedContentState(error: unknown): ContentState {
  return { state: 'failed', error }
}
