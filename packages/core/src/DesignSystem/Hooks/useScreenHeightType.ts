import { useWindowDimensions } from 'react-native'

type ScreenHeightType = 'small' | 'medium' | 'large'

export function useScreenHeightType(): ScreenHeightType {
  const { height } = useWindowDimensions()
  if (height <= 677) return 'small'
  return height < 844 ? 'medium' : 'large'
}
