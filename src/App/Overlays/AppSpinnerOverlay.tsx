import { SpinnerOverlay } from '@core/DesignSystem/Loaders/SpinnerOverlay'
import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Blocks the whole app while any operation asks for it. */
export function AppSpinnerOverlay() {
  const isLoading = useAppSelector(selectIsLoading)
  return isLoading ? <SpinnerOverlay isVisible /> : null
}
