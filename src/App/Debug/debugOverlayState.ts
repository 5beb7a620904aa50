import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Whether the panel is shown above every screen, until the tester signs out. */
export const useIsDebugOverlayVisible = () =>
  usePersistedBooleanState(SyncStorageKey.IsDebugOverlayVisible, false)

export const showDebugOverlay = () => SyncStorage.setBool(SyncStorageKey.IsDebugOverlayVisible, true)
