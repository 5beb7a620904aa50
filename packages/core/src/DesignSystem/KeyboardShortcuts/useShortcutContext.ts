import { useSyncExternalStore } from 'react'
import { disableScope, enableScope, getEnabledScopes, watchScopes } from './shortcutScopes'

/** The enabled shortcut scopes, with functions to change them. */
export function useShortcutContext() {
  const enabledScopes = useSyncExternalStore(watchScopes, getEnabledScopes, getEnabledScopes)
  return { enabledScopes, enableScope, disableScope }
}
