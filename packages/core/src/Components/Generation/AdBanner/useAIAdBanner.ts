import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useState } from 'react'

export type AIAdBannerPlacement = 'library' | 'library_search' | 'my_decks'

/** Whoever closes the banner of a place, or follows it, does not see it there again. */
export function useAIAdBanner(placement: AIAdBannerPlacement, initialVisibility = true) {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const [isVisible, setIsVisible] = useState(initialVisibility)
  return {
    isAIBannerAvailable:
      hasAIFeatures && !SyncStorage.getRecordBool(SyncStorageKey.DisabledAIAdBannerPlacements, placement),
    isAIBannerVisible: isVisible,
    showAIBanner: () => setIsVisible(true),
    hideAIBanner() {
      setIsVisible(false)
      SyncStorage.setRecordBool(SyncStorageKey.DisabledAIAdBannerPlacements, placement, true)
    },
  }
}
