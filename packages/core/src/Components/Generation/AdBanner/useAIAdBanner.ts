import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useState } from 'react'

export type AIAdBannerPlacement = 'library' | 'library_search' | 'my_decks'

const checkIsDismissed = (placement: AIAdBannerPlacement) =>
  SyncStorage.getRecordBool(SyncStorageKey.DisabledAIAdBannerPlacements, placement)

/** After the user closes or follows a banner, it is not shown in that place again. */
export function useAIAdBanner(placement: AIAdBannerPlacement, initialVisibility = true) {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const [isVisible, setIsVisible] = useState(initialVisibility)
  // Read once, so that a closing banner stays mounted during its animation.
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
