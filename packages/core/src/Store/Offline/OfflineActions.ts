import type { OnError } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

type OfflineCacheType = 'all' | 'db' | 'attachments'

/** Removes what was downloaded. Grades that the service does not have yet stay. */
export const clearOfflineCacheAction = createAction<{
  type?: OfflineCacheType
  onComplete: OnError
}>('offline/clearOfflineCache')
