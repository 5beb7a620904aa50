import { toWebStyle } from '@core/Platform/MotionView/toWebStyle'
import { Pressable } from 'react-native'
import type { PressSurface as Contract } from './types'

/** react-native-web waits before it shows a press. */
const AT_ONCE: object = { delayPressIn: 0 }

export const PressSurface: Contract = ({ isGestureTouchable: _, style, ...props }) => (
  <Pressable {...AT_ONCE} {...props} style={toWebStyle(style)} />
)
