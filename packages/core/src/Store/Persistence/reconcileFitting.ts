import { isRecord } from '@core/Models/isRecord'
import type { StateReconciler } from 'redux-persist'

const getKind = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value)

/** The stored value without the members that are of another kind than the slice's own. */
function pickFitting(stored: unknown, initial: unknown): unknown {
  if (Array.isArray(stored) || !isRecord(stored) || !isRecord(initial)) return stored
  const fitting = Object.entries(stored).filter(([key, value]) => {
    const own = initial[key]
    return own === undefined || own === null || getKind(own) === getKind(value)
  })
  return Object.fromEntries(fitting.map(([key, value]) => [key, pickFitting(value, initial[key])]))
}

/** Screens trust the state: what is damaged on the device must not get into it, and the rest must. */
export const reconcileFitting =
  <State>(reconcile: StateReconciler<State>): StateReconciler<State> =>
  (stored, original, reduced, config) =>
    reconcile(pickFitting(stored, reduced), original, reduced, config)
