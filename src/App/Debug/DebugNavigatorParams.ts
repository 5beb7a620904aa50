import type { Experiments } from '@core/Models/User'

export type DebugNavigatorParams = {
  DebugHome: undefined
  DebugExperiments: { catalogue: Experiments }
  DebugHapticSoundFeedback: undefined
  DebugLanguages: undefined
  DebugSyncStorage: undefined
  DebugAppearance: undefined
  DebugAPILogging: undefined
  DebugNetworkLogging: undefined
  DebugAPIErrorSimulation: undefined
  DebugScreenSize: undefined
  DebugOfflineMode: undefined
  DebugDatadog: undefined
  DebugForceUpdate: undefined
  DebugAnimations: undefined
}
