import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useState } from 'react'

export type AIAdBannerPlacement = 'library' | 'library_search' | 'my_decks'

const checkIsDismissed = (placement: AIAdBannerPlacement) =>
  SyncStorage.getRecordBool(SyncStorageKey.DisabledAIAdBannerPlacements, placement)

/** Whoever closes the banner of a place, or follows it, does not see it there again. */
export function useAIAdBanner(placement: AIAdBannerPlacement, initialVisibility = true) {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const [isVisible, setIsVisible] = useState(initialVisibility)
  // A banner that is closed now stays for as long as it slides away.
  const [wasDismissed] = useState(() => checkIsDismissed(placement))
  return {
    isAIBannerAvailable: hasAIFeatures && !wasDismissed,
    isAIBannerVisible: isVisible,
    showAIBanner() {
      if (!checkIsDismissed(placement)) setIsVisible(true)
    },
    hideAIBanner() {
      setIsVisible(false)
      SyncStorage.setRecordBool(SyncStorageKey.DisabledAIAdBannerPlacements, placement, true)
    },
  }
}
