import { useSyncExternalStore } from 'react'
import { Dimensions } from 'react-native'

const listeners = new Set<() => void>()
Dimensions.addEventListener('change', () => {
  for (const notify of listeners) notify()
})

function watch(onChange: () => void) {
  listeners.add(onChange)
  return () => void listeners.delete(onChange)
}

const getSize = () => Dimensions.get('window')

/** Like `useWindowDimensions`, which costs too much for what hundreds of components on a screen use. */
export const useWindowSize = () => useSyncExternalStore(watch, getSize, getSize)
