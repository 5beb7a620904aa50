import { ShortcutScopeKey } from './ShortcutScopeKey'

/** Shared by the whole app: shortcuts act in sheets that know nothing of each other. */
let enabledScopes: readonly ShortcutScopeKey[] = [ShortcutScopeKey.global]
const watchers = new Set<() => void>()

function setScopes(scopes: readonly ShortcutScopeKey[]) {
  enabledScopes = scopes
  for (const watcher of watchers) watcher()
}

export const getEnabledScopes = () => enabledScopes

export function watchScopes(onChange: () => void) {
  watchers.add(onChange)
  return () => watchers.delete(onChange)
}

export function disableScope(scope: ShortcutScopeKey) {
  setScopes(enabledScopes.filter(other => other !== scope))
}

export function enableScope(scope: ShortcutScopeKey) {
  setScopes([...enabledScopes.filter(other => other !== scope), scope])
}

/** A scope narrows only while some scope is on: closing a sheet turns its own off and no other on. */
export function checkIsInScope(scopes: ShortcutScopeKey | readonly ShortcutScopeKey[] | undefined) {
  if (!scopes || enabledScopes.length === 0 || enabledScopes.includes(ShortcutScopeKey.global)) return true
  return [scopes].flat().some(scope => enabledScopes.includes(scope))
}
