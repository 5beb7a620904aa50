import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import type { Middleware } from '@reduxjs/toolkit'
import type { AppState } from '../AppState'
import { uploadDeckFailedAction, uploadDeckFinishedAction } from './ImportActions'

/** Reports the result of uploads to analytics. */
export const reportUploadsMiddleware: Middleware<object, Pick<AppState, 'import'>> =
  store => next => action => {
    const analytics = AppAnalytics.getInstance()
    if (uploadDeckFailedAction.match(action)) {
      const { reason, customMessage } = action.payload
      analytics.logEvent('deck_uploading_failed_v2', { reason, body: customMessage })
    } else if (uploadDeckFinishedAction.match(action)) {
      const { jobId, decksData } = action.payload
      const upload = store.getState().import.uploadingDecks.find(uploading => uploading.jobId === jobId)
      const [deck] = decksData.decks
      analytics.logEvent('deck_uploading_succeeded_v2')
      analytics.logEvent('deck_added', {
        type: 'imported',
        location: upload?.location ?? 'main_screen',
        num_cards: deck?.totalCardsCount,
        deck_id: deck?.id,
      })
      analytics.logEvent('card_imported', { import_type: 'anki' })
    }
    return next(action)
  }
