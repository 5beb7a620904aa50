import type { VoiceShortcuts as Contract } from './types'

export const VoiceShortcuts: Contract = {
  donate: async () => undefined,
  clear: async () => undefined,
  clearAll: async () => undefined,
  listen: () => () => undefined,
}
