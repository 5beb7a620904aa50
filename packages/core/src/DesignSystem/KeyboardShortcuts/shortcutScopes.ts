import { ShortcutScopeKey } from './ShortcutScopeKey'

/** Shared by the whole app, since sheets that use shortcuts are independent of each other. */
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

/** Without any enabled scope all shortcuts are active: a closing sheet disables its own scope and enables no other. */
export function checkIsInScope(scopes: ShortcutScopeKey | readonly ShortcutScopeKey[] | undefined) {
  if (!scopes || enabledScopes.length === 0 || enabledScopes.includes(ShortcutScopeKey.global)) return true
  return [scopes].flat().some(scope => enabledScopes.includes(scope))
}
