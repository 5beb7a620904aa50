import type { PersistedState } from 'redux-persist'

/** A migration that removes a field from the persisted record. */
export const removeMember = (name: string) => (state: PersistedState) => {
  if (!state) return state
  const { [name]: _removed, ...rest } = state as Record<string, unknown>
  return rest as PersistedState
}
