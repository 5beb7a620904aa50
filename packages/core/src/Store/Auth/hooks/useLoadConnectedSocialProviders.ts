import { useCallback, useEffect } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { loadConnectedSocialProvidersAction } from '../AuthActions'

/** Loads them when the component mounts, and again when asked. */
export function useLoadConnectedSocialProviders() {
  const dispatch = useAppDispatch()
  const loadConnectedSocialProviders = useCallback(() => {
    dispatch(loadConnectedSocialProvidersAction())
  }, [dispatch])
  useEffect(loadConnectedSocialProviders, [loadConnectedSocialProviders])
  return { loadConnectedSocialProviders }
}
