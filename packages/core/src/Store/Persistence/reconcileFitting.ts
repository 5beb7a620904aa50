import type { StateReconciler } from 'redux-persist'

function getKind(value: unknown) {
  if (value === null) return 'null'
  return Array.isArray(value) ? 'array' : typeof value
}

const isPlainRecord = (value: unknown): value is Record<string, unknown> => getKind(value) === 'object'

/** What was stored, with the state's own members in place of those that are missing or of another kind. */
function complete(stored: unknown, own: unknown): unknown {
  // A gap in a list is stored as null.
  if (Array.isArray(stored)) return stored.filter(item => item !== null)
  if (!isPlainRecord(stored) || !isPlainRecord(own)) return stored

  const fitting = Object.entries(stored).filter(([key, value]) => {
    const member = own[key]
    return member === undefined || member === null || getKind(member) === getKind(value)
  })
  return { ...own, ...Object.fromEntries(fitting.map(([key, value]) => [key, complete(value, own[key])])) }
}

/** Screens trust the state: what is damaged on the device must not get into it, and the rest must. */
export const reconcileFitting =
  <State>(reconcile: StateReconciler<State>): StateReconciler<State> =>
  (stored, original, reduced, config) =>
    reconcile(complete(stored, reduced), original, reduced, config)
