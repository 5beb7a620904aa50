import { type RefObject, useSyncExternalStore } from 'react'
import { Platform, type View } from 'react-native'
import { checkIsCovered, watchLayers } from './layers'

const SILENT = { 'aria-hidden': true }

/**
 * For the view of a layer; for null, the one around the screens. Browsers know from `aria-modal` that screen readers must
 * not go below a sheet. React Native does not pass that on: phones would read the covered screen, too.
 */
export function useCoveredProps(viewRef: RefObject<View | null> | null) {
  const getSnapshot = () => Platform.OS !== 'web' && checkIsCovered(viewRef)
  return useSyncExternalStore(watchLayers, getSnapshot, getSnapshot) ? SILENT : undefined
}
