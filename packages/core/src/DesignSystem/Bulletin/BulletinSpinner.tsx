import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { SpinnerOverlay } from '../Loaders/SpinnerOverlay'

/** The app's own spinner lies beneath an open sheet. */
export function BulletinSpinner() {
  return <SpinnerOverlay isVisible={useAppSelector(selectIsLoading)} />
}
