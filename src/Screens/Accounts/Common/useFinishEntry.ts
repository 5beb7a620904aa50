import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useCallback } from 'react'

/** Where a successful entry leads: back to whoever asked for it, or into the app. */
export function useFinishEntry(onComplete?: () => void): () => void {
  const { resetToRoot } = useHomeNavigation()
  return useCallback(() => (onComplete ? onComplete() : resetToRoot()), [onComplete, resetToRoot])
}
