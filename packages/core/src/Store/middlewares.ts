import { reportUploadsMiddleware } from '@core/Store/Import/reportUploadsMiddleware'
import type { Middleware } from '@reduxjs/toolkit'
import { reportSessionMiddleware } from './Auth/reportSessionMiddleware'
import { deckPollingMiddleware } from './Decks/deckPollingMiddleware'

/** They run after the reducers and before the sagas see an action. */
export const FEATURE_MIDDLEWARES: Middleware[] = [
  reportSessionMiddleware,
  deckPollingMiddleware,
  reportUploadsMiddleware,
]
