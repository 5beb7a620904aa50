import { createContext, type RefObject, useContext, useSyncExternalStore } from 'react'
import type { View } from 'react-native'
import { checkIsOnTop, watchLayers } from './layers'

/** The view of the surrounding layer; null on screens. */
export const LayerContext = createContext<RefObject<View | null> | null>(null)

/** Whether nothing covers the component: no sheet over its screen, no alert over its sheet. */
export function useIsOnTop(): boolean {
  const viewRef = useContext(LayerContext)
  const getSnapshot = () => checkIsOnTop(viewRef)
  return useSyncExternalStore(watchLayers, getSnapshot, getSnapshot)
}
