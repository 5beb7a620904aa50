import { ShortcutScopeKey } from './ShortcutScopeKey'

/** Shared by the whole app: shortcuts act in sheets that know nothing of each other. */
let enabledScopes: readonly ShortcutScopeKey[] = [ShortcutScopeKey.global]

export const getEnabledScopes = () => enabledScopes

export function disableScope(scope: ShortcutScopeKey) {
  enabledScopes = enabledScopes.filter(other => other !== scope)
}

export function enableScope(scope: ShortcutScopeKey) {
  enabledScopes = [...enabledScopes.filter(other => other !== scope), scope]
}

/** A scope narrows only while some scope is on: closing a sheet turns its own off and no other on. */
export function checkIsInScope(scopes: ShortcutScopeKey | readonly ShortcutScopeKey[] | undefined) {
  if (!scopes || enabledScopes.length === 0 || enabledScopes.includes(ShortcutScopeKey.global)) return true
  return [scopes].flat().some(scope => enabledScopes.includes(scope))
}
