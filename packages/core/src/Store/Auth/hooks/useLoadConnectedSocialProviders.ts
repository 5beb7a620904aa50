import { useCallback, useEffect } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadConnectedSocialProvidersAction } from '../AuthActions'

/** Loads the linked providers when the component mounts, and on request. */
export function useLoadConnectedSocialProviders() {
  const dispatch = useAppDispatch()
  const loadConnectedSocialProviders = useCallback(() => {
    dispatch(loadConnectedSocialProvidersAction())
  }, [dispatch])
  useEffect(loadConnectedSocialProviders, [loadConnectedSocialProviders])
  return { loadConnectedSocialProviders }
}
