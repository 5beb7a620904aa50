import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { ConnectionType, SubscribeToNetwork } from './types'

function getType({ type }: NetInfoState): ConnectionType {
  if (type === 'unknown' || type === 'none' || type === 'wifi' || type === 'cellular') return type
  return 'other'
}

export const subscribeToNetwork: SubscribeToNetwork = onReport =>
  NetInfo.addEventListener(state =>
    onReport({ type: getType(state), isInternetReachable: state.isInternetReachable }),
  )
