import { View } from 'react-native'
import type { DropTarget as Contract } from './types'

/** On Android files can only be picked. */
export const DropTarget: Contract = ({ style, children }) => <View style={style}>{children}</View>
