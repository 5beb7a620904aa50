import type { SpeechListener } from './types'

export function createListeners() {
  const listeners = new Set<SpeechListener>()
  const notify = (event: keyof SpeechListener) => () => {
    for (const listener of listeners) listener[event]()
  }
  return {
    add: (listener: SpeechListener) => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    notifyStart: notify('onStart'),
    notifyStop: notify('onStop'),
  }
}
