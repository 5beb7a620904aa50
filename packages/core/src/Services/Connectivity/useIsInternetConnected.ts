import { selectIsInternetConnected } from '@core/Store/Internet/InternetSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

export const useIsInternetConnected = () => useAppSelector(selectIsInternetConnected)
