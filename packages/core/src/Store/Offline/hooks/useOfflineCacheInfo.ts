import { LogError } from '@core/Services/CrashReporting/Log'
import { useCallback, useEffect, useState } from 'react'
import { useRequest } from '../../Utils/useRequest'
import { NoteAttachmentsCacheManager } from '../Attachments/NoteAttachmentsCacheManager'
import { getCardDatabase } from '../Database/cardDatabase'
import { getDatabaseSize } from '../Database/cards'
import { clearOfflineCacheAction } from '../OfflineActions'

/** The size of the downloads, with the function to delete them. */
export function useOfflineCacheInfo() {
  const [totalCacheSize, setTotalCacheSize] = useState(0)
  const [clear, isCacheBeingCleared] = useRequest(clearOfflineCacheAction)

  const measure = useCallback(async () => {
    try {
      const size = await getDatabaseSize(await getCardDatabase())
      setTotalCacheSize(size + (await NoteAttachmentsCacheManager.getSize()))
    } catch (error) {
      LogError(error, { prefix: 'Database' })
    }
  }, [])
  useEffect(() => {
    measure()
  }, [measure])

  const clearOfflineCacheData = () => clear({}, { onEnd: measure })
  return { totalCacheSize, clearOfflineCacheData, isCacheBeingCleared }
}
