import { setIsInternetConnectedAction } from '@core/Store/Internet/InternetSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useEffect } from 'react'
import { InternetStateManager } from './InternetStateManager'

/** Makes the store follow the connection. Mounted once. */
export function useInternetManager() {
  const dispatch = useAppDispatch()
  useEffect(
    () =>
      InternetStateManager.getInstance().subscribe(isConnected => {
        dispatch(setIsInternetConnectedAction(isConnected))
      }),
    [dispatch],
  )
}
