import { View } from 'react-native'
import type { RearrangingView as Contract } from './types'

/** Browsers have no such animation, and a library for it would be too large. */
export const RearrangingView: Contract = props => <View {...props} />
