import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useWindowDimensions } from 'react-native'
import { getIsWideLayout } from './getIsWideLayout'

const PHONE_WIDTH = 342
const WIDE_WIDTH = 427.5

/** The side of the square beneath a claim. */
export function useCardWidth(): number {
  const { width } = useWindowDimensions()
  const isTablet = useIsTablet()
  return getIsWideLayout(width, isTablet) ? WIDE_WIDTH : Math.min(PHONE_WIDTH, width - 2 * Spacing.Four)
}
