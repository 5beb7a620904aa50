import { usePrelude } from '@app/Screens/Onboarding/Prelude/usePrelude'
import { SpinnerOverlay } from '@core/DesignSystem/Loaders/SpinnerOverlay'
import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Blocks the whole app while any operation asks for it. */
export function AppSpinnerOverlay() {
  const isLoading = useAppSelector(selectIsLoading)
  // It would stand behind the prelude unseen, and keep the keyboard from it.
  const isPreludeShown = usePrelude(state => state.isShown)
  return isLoading && !isPreludeShown ? <SpinnerOverlay isVisible /> : null
}
