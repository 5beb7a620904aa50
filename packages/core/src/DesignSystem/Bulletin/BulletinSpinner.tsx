import { giveUpRequests } from '@core/API/giveUpRequests'
import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { SpinnerOverlay } from '../Loaders/SpinnerOverlay'

/** Needed inside sheets, which cover the app's own spinner. */
export function BulletinSpinner() {
  return <SpinnerOverlay isVisible={useAppSelector(selectIsLoading)} onCancel={giveUpRequests} />
}
