import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import { type ReactNode, type RefObject, useEffect } from 'react'
import { Platform, View } from 'react-native'
import { checkIsOnTop } from './layers'
import { LayerContext } from './useIsOnTop'

type Props = { viewRef: RefObject<View | null>; isActive: boolean; children: ReactNode }

/** Moves the keyboard's focus into the view and keeps the Tab key inside it. */
export function FocusLoop({ viewRef, isActive, children }: Props) {
  useEffect(() => {
    // A sheet that opens below an alert gets the focus after the alert has closed.
    if (isActive && viewRef.current && checkIsOnTop(viewRef)) KeyboardFocus.enterLayer(viewRef.current)
  }, [isActive, viewRef])

  const content = <LayerContext value={viewRef}>{children}</LayerContext>
  if (Platform.OS !== 'web') return content

  const createGuard = (edge: 'first' | 'last') => (
    <View
      tabIndex={isActive ? 0 : -1}
      onFocus={() => viewRef.current && KeyboardFocus.focusEdge(viewRef.current, edge)}
    />
  )
  return (
    <>
      {createGuard('last')}
      {content}
      {createGuard('first')}
    </>
  )
}
