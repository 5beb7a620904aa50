import { usePrelude } from '@app/Screens/Onboarding/Prelude/usePrelude'
import { giveUpRequests } from '@core/API/giveUpRequests'
import { SpinnerOverlay } from '@core/DesignSystem/Loaders/SpinnerOverlay'
import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Blocks the whole app while an operation requires it. */
export function AppSpinnerOverlay() {
  const isLoading = useAppSelector(selectIsLoading)
  // Behind the first screen the spinner would be invisible, but still block the keyboard.
  const isPreludeShown = usePrelude(state => state.isShown)
  return isLoading && !isPreludeShown ? <SpinnerOverlay isVisible onCancel={giveUpRequests} /> : null
}
