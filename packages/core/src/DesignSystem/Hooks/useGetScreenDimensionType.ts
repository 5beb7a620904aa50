import { ScreenDimensionType } from '@core/Models/FontSettings'
import { useWindowDimensions } from 'react-native'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '../Tokens/Layout'

/** The key of the deck's font settings for this screen. Wide browser windows count as tablets. */
export function useGetScreenDimensionType(): ScreenDimensionType {
  const isWide = useWindowDimensions().width > TABLET_CONTAINER_MAX_WIDTH_INT
  return isWide ? ScreenDimensionType.tablet : ScreenDimensionType.phone
}
