import { useLayoutEffect } from 'react'
import { useAppDispatch } from '../Utils/useAppDispatch'
import { loadingFinishedAction, loadingStartedAction } from './LoadingSlice'

/**
 * Shows the global spinner while something runs that leads to another screen afterwards. Otherwise users would begin
 * something else, which that screen would cover, or think that nothing happened and press again.
 */
export function useBlockScreenWhile(isRunning: boolean) {
  const dispatch = useAppDispatch()
  useLayoutEffect(() => {
    if (!isRunning) return
    dispatch(loadingStartedAction(undefined))
    return () => void dispatch(loadingFinishedAction(undefined))
  }, [dispatch, isRunning])
}
