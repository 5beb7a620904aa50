import { setIsInternetConnectedAction } from '@core/Store/Internet/InternetSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useEffect } from 'react'
import { InternetStateManager } from './InternetStateManager'

/** Keeps the connection's state in the store up to date. Mounted once. */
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
