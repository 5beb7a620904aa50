import { Seconds } from '@core/Config/Seconds'
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { checkIsAnswered } from './checkIsAnswered'
import type { ConnectionType, SubscribeToNetwork } from './types'

const PAUSE_BETWEEN_QUESTIONS = Seconds.calculate(10)

function getType({ type }: NetInfoState): ConnectionType {
  if (type === 'unknown' || type === 'none' || type === 'wifi' || type === 'cellular') return type
  return 'other'
}

/**
 * Some countries and schools block the page with which phones test their connection. There, an answer of the service
 * proves that the phone is connected.
 */
export const subscribeToNetwork: SubscribeToNetwork = onReport => {
  let latest: NetInfoState | undefined
  const follow = async (state: NetInfoState) => {
    latest = state
    const { isConnected, isInternetReachable } = state
    onReport({ type: getType(state), isInternetReachable })
    if (!isConnected || isInternetReachable !== false) return
    while (latest === state) {
      if (await checkIsAnswered()) {
        if (latest === state) onReport({ type: getType(state), isInternetReachable: true })
        return
      }
      await new Promise<void>(resolve => setTimeout(resolve, PAUSE_BETWEEN_QUESTIONS))
    }
  }
  const unsubscribe = NetInfo.addEventListener(follow)
  return () => {
    latest = undefined
    unsubscribe()
  }
}
