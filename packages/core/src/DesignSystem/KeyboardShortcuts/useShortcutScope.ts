import { useEffect, useRef } from 'react'
import type { ShortcutScopeKey } from './ShortcutScopeKey'
import { disableScope, enableScope, getEnabledScopes } from './shortcutScopes'

/** Limits shortcuts to one scope while a sheet or a preview is open. */
export function useShortcutScope(scope: ShortcutScopeKey, isActive: boolean) {
  const isApplied = useRef(false)

  useEffect(() => {
    if (isActive === isApplied.current) return
    isApplied.current = isActive
    if (isActive) {
      for (const other of getEnabledScopes()) disableScope(other)
      enableScope(scope)
    } else {
      disableScope(scope)
    }
  }, [isActive, scope])
}
