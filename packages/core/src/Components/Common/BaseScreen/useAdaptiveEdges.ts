import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { HeaderShownContext } from '@react-navigation/elements'
import { useContext } from 'react'
import type { Edge } from 'react-native-safe-area-context'

/** The edges at which a screen must respect the safe area: headers and tab bars cover their own. */
export function useAdaptiveEdges(): Edge[] {
  const isUnderHeader = useContext(HeaderShownContext)
  const tabBarHeight = useContext(BottomTabBarHeightContext)

  const edges: Edge[] = ['left', 'right']
  if (!isUnderHeader) edges.push('top')
  if (!tabBarHeight) edges.push('bottom')
  return edges
}
