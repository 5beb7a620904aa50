import type { SearchedImage } from '@core/Models/SearchedImage'
import type { OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

export const getImagesByQueryAction = createAction<{ query: string; onComplete: OnResult<SearchedImage[]> }>(
  'decks/getImagesByQuery',
)

export const getImagesByQuerySucceededAction = createAction('decks/getImagesByQuerySucceeded')
export const getImagesByQueryFailedAction = createAction('decks/getImagesByQueryFailed')
