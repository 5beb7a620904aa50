import { Platform } from 'react-native'
import { describePhone } from '../describePhone'

export const device =
  Platform.OS === 'android'
    ? describePhone('android', Platform.constants.Release)
    : describePhone('ios', String(Platform.Version))
