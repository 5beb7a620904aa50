import type { AnalyticsModule } from './types'

/** A service joins here when the build has its key. Without any key events stay on the device. */
export function createAnalyticsModules(): AnalyticsModule[] {
  return []
}
