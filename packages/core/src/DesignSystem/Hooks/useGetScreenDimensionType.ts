import { ScreenDimensionType } from '@core/Models/FontSettings'
import { useWindowDimensions } from 'react-native'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '../Tokens/Layout'

/** Under which the font settings of a deck are kept. A wide browser window counts as a tablet. */
export function useGetScreenDimensionType(): ScreenDimensionType {
  const isWide = useWindowDimensions().width > TABLET_CONTAINER_MAX_WIDTH_INT
  return isWide ? ScreenDimensionType.tablet : ScreenDimensionType.phone
}
