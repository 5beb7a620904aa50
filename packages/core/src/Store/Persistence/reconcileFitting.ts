import type { StateReconciler } from 'redux-persist'

function getKind(value: unknown) {
  if (value === null) return 'null'
  return Array.isArray(value) ? 'array' : typeof value
}

const isPlainRecord = (value: unknown): value is Record<string, unknown> => getKind(value) === 'object'

/** The persisted data. Missing values and those of a wrong type are replaced by the state's defaults. */
function complete(stored: unknown, own: unknown): unknown {
  // JSON stores gaps in lists as null.
  if (Array.isArray(stored)) return stored.filter(item => item !== null)
  if (!isPlainRecord(stored) || !isPlainRecord(own)) return stored

  const fitting = Object.entries(stored).filter(([key, value]) => {
    const member = own[key]
    return member === undefined || member === null || getKind(member) === getKind(value)
  })
  return { ...own, ...Object.fromEntries(fitting.map(([key, value]) => [key, complete(value, own[key])])) }
}

/** Screens rely on valid state, so only damaged values are dropped and all others restored. */
export const reconcileFitting =
  <State>(reconcile: StateReconciler<State>): StateReconciler<State> =>
  (stored, original, reduced, config) =>
    reconcile(complete(stored, reduced), original, reduced, config)
