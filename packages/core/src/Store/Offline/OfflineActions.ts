import type { OnError } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'

type OfflineCacheType = 'all' | 'db' | 'attachments'

/** Deletes the downloads. Unsent grades stay. */
export const clearOfflineCacheAction = createAction<{
  type?: OfflineCacheType
  onComplete: OnError
}>('offline/clearOfflineCache')
