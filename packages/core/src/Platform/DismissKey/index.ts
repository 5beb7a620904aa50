import { BackHandler } from 'react-native'
import type { DismissKey as DismissKeyContract } from './types'

export const DismissKey = {
  listen: onPress => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onPress()
      return true
    })
    return () => subscription.remove()
  },
} satisfies DismissKeyContract
