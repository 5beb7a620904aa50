import { useSyncExternalStore } from 'react'
import { disableScope, enableScope, getEnabledScopes, watchScopes } from './shortcutScopes'

/** The scopes in which shortcuts act now, and how to change them. */
export function useShortcutContext() {
  const enabledScopes = useSyncExternalStore(watchScopes, getEnabledScopes, getEnabledScopes)
  return { enabledScopes, enableScope, disableScope }
}
