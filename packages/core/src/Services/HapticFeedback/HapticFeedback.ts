import { Haptics } from '@core/Platform/Haptics'
import type { HapticEffect } from '@core/Platform/Haptics/types'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

export type HapticFeedbackType =
  'light' | 'medium' | 'selection' | 'tick' | 'success' | 'error' | 'learnComplete'

const HAPTIC_FEEDBACK_DEFAULT_VALUE = true

const SINGLE_EFFECTS: Record<Exclude<HapticFeedbackType, 'learnComplete'>, HapticEffect> = {
  light: 'lightImpact',
  medium: 'mediumImpact',
  selection: 'selectionTick',
  tick: 'selectionTick',
  success: 'success',
  error: 'error',
}

/** Three short taps and a long rumble: each effect with its time in milliseconds. */
const LEARN_COMPLETE: (readonly [time: number, effect: HapticEffect])[] = [
  [0, 'heavyImpact'],
  [400, 'mediumImpact'],
  [600, 'mediumImpact'],
  ...Array.from({ length: 45 }, (_, tick) => [800 + 30 * tick, 'selectionTick'] as const),
]

let isEnabled: boolean | undefined

/** Plays haptics, unless the user has turned them off. */
export const HapticFeedback = {
  trigger(kind: HapticFeedbackType): void {
    if (!Haptics.isAvailable || !HapticFeedback.checkIsEnabled()) return
    if (kind === 'learnComplete') {
      for (const [time, effect] of LEARN_COMPLETE) setTimeout(() => Haptics.play(effect), time)
    } else {
      Haptics.play(SINGLE_EFFECTS[kind])
    }
  },

  triggerLight: () => HapticFeedback.trigger('light'),
  triggerMedium: () => HapticFeedback.trigger('medium'),
  triggerSelection: () => HapticFeedback.trigger('selection'),
  triggerTick: () => HapticFeedback.trigger('tick'),
  triggerSuccess: () => HapticFeedback.trigger('success'),
  triggerError: () => HapticFeedback.trigger('error'),
  triggerLearnComplete: () => HapticFeedback.trigger('learnComplete'),

  setIsEnabled(value: boolean) {
    isEnabled = value
    SyncStorage.setBool(SyncStorageKey.HapticFeedbackEnabled, value)
  },
  checkIsEnabled(): boolean {
    isEnabled ??= SyncStorage.getBool(SyncStorageKey.HapticFeedbackEnabled, HAPTIC_FEEDBACK_DEFAULT_VALUE)
    return isEnabled
  },
  checkIsAvailable: () => Haptics.isAvailable,
}
