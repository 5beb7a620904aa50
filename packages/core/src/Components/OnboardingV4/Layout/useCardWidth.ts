import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useWindowDimensions } from 'react-native'
import { getIsWideLayout } from './getIsWideLayout'

const PHONE_WIDTH = 342
const WIDE_WIDTH = 427.5
const SMALLEST_WIDTH = 200
/** The height of a three-line headline and the button. */
const OCCUPIED_HEIGHT = 400

/** The side length of the square below a claim. It shrinks in low windows to stay fully visible. */
export function useCardWidth(): number {
  const { width, height } = useWindowDimensions()
  const isTablet = useIsTablet()
  const fullWidth = getIsWideLayout(width, isTablet) ? WIDE_WIDTH : PHONE_WIDTH
  return Math.min(fullWidth, width - 2 * Spacing.Four, Math.max(height - OCCUPIED_HEIGHT, SMALLEST_WIDTH))
}
