import type { ColorValue, StyleProp, ViewStyle } from 'react-native'
import { ActivityIndicator } from '../../Loaders/ActivityIndicator'
import { AILoader } from '../../Loaders/AILoader/AILoader'

type Props = {
  isAI: boolean
  color: ColorValue
  /** The size of the AI loader. */
  size?: 'S' | number
  style?: StyleProp<ViewStyle>
}

/** The spinner of a loading button. */
export function ButtonLoader({ isAI, color, size = 'S', style }: Props) {
  if (isAI) return <AILoader size={size} withOutline={false} style={style} />
  return (
    <ActivityIndicator size="small" withNoPaddings activityIndicatorColor={color} containerStyle={style} />
  )
}
