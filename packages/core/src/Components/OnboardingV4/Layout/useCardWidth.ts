import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useWindowDimensions } from 'react-native'
import { getIsWideLayout } from './getIsWideLayout'

const PHONE_WIDTH = 342
const WIDE_WIDTH = 427.5
const SMALLEST_WIDTH = 200
/** What a headline of three lines and the button leave to others. */
const OCCUPIED_HEIGHT = 400

/** The side of the square beneath a claim. In a low window it shrinks, so that all of it is seen. */
export function useCardWidth(): number {
  const { width, height } = useWindowDimensions()
  const isTablet = useIsTablet()
  const fullWidth = getIsWideLayout(width, isTablet) ? WIDE_WIDTH : PHONE_WIDTH
  return Math.min(fullWidth, width - 2 * Spacing.Four, Math.max(height - OCCUPIED_HEIGHT, SMALLEST_WIDTH))
}
