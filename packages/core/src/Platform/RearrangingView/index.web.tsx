import { View } from 'react-native'
import type { RearrangingView as Contract } from './types'

/** Browsers have no such move, and it is not worth the weight of one of our own. */
export const RearrangingView: Contract = props => <View {...props} />
