export type HapticEffect =
  'lightImpact' | 'mediumImpact' | 'heavyImpact' | 'selectionTick' | 'success' | 'error'

export type Haptics = {
  isAvailable: boolean
  play: (effect: HapticEffect) => void
}
