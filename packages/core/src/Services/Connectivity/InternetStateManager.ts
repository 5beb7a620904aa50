import { subscribeToNetwork } from '@core/Platform/NetworkInfo'
import type { ConnectionType, NetworkReport } from '@core/Platform/NetworkInfo/types'

export const ReachabilityStatus = {
  unknown: 'unknown',
  reachable: 'reachable',
  notReachable: 'notReachable',
} as const
export type ReachabilityStatus = (typeof ReachabilityStatus)[keyof typeof ReachabilityStatus]

/** Milliseconds that a change of the connection must last, and that a search waits for further typing. */
export const DEFAULT_DEBOUNCE_TIME = 1000

/** The connection's current state, for code outside screens. */
export class InternetStateManager {
  private static instance: InternetStateManager | undefined

  private status: ReachabilityStatus = ReachabilityStatus.unknown
  private connectionType: ConnectionType = 'unknown'
  private isOfflineTest = false
  private pendingUpdate: ReturnType<typeof setTimeout> | undefined
  private readonly listeners = new Set<(isConnected: boolean) => void>()

  static getInstance() {
    InternetStateManager.instance ??= new InternetStateManager()
    return InternetStateManager.instance
  }

  private constructor() {
    subscribeToNetwork(report => this.debouncedUpdateState(report))
  }

  /** An unknown state counts as connected. */
  isConnected() {
    return !this.isOfflineTest && this.status !== ReachabilityStatus.notReachable
  }
  reachabilityStatus(): ReachabilityStatus {
    return this.isOfflineTest ? ReachabilityStatus.unknown : this.status
  }
  isWiFi() {
    return this.connectionType === 'wifi'
  }

  isOfflineTestEnabled() {
    return this.isOfflineTest
  }
  /** Makes the app behave as if it were offline. */
  setOfflineTestEnabled(isEnabled: boolean) {
    this.isOfflineTest = isEnabled
    this.notify()
  }

  /** Calls back with the current state and each report, until the returned function is called. */
  subscribe(listener: (isConnected: boolean) => void) {
    this.listeners.add(listener)
    listener(this.isConnected())
    return () => {
      this.listeners.delete(listener)
    }
  }
  private notify() {
    for (const listener of this.listeners) listener(this.isConnected())
  }

  updateState({ type, isInternetReachable }: NetworkReport) {
    this.connectionType = type
    if (isInternetReachable === null) this.status = ReachabilityStatus.unknown
    else this.status = isInternetReachable ? ReachabilityStatus.reachable : ReachabilityStatus.notReachable
    this.notify()
  }
  debouncedUpdateState(report: NetworkReport) {
    clearTimeout(this.pendingUpdate)
    this.pendingUpdate = setTimeout(() => this.updateState(report), DEFAULT_DEBOUNCE_TIME)
  }
}
