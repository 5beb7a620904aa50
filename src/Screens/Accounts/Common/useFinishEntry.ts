import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useCallback } from 'react'

/** Where a successful entry leads: to the address that asked for it, or into the app. */
export function useFinishEntry(returnTo?: string): () => void {
  const { resetToRoot } = useHomeNavigation()
  return useCallback(() => resetToRoot(returnTo), [returnTo, resetToRoot])
}
