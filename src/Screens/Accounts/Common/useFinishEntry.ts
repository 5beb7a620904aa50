import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useCallback } from 'react'

/** Opens the address that required the sign-in, or the app. */
export function useFinishEntry(returnTo?: string): () => void {
  const { resetToRoot } = useHomeNavigation()
  return useCallback(() => resetToRoot(returnTo), [returnTo, resetToRoot])
}
