import { createContext, type RefObject, useContext, useSyncExternalStore } from 'react'
import type { View } from 'react-native'
import { checkIsOnTop, watchLayers } from './layers'

/** The view of the layer around a component; null on screens. */
export const LayerContext = createContext<RefObject<View | null> | null>(null)

/** Whether nothing lies over the component: no sheet over its screen, no alert over its sheet. */
export function useIsOnTop(): boolean {
  const viewRef = useContext(LayerContext)
  const getSnapshot = () => checkIsOnTop(viewRef)
  return useSyncExternalStore(watchLayers, getSnapshot, getSnapshot)
}
