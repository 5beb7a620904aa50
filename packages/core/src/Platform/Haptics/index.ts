import * as ExpoHaptics from 'expo-haptics'
import type { Haptics as Contract, HapticEffect } from './types'

const { ImpactFeedbackStyle, NotificationFeedbackType } = ExpoHaptics

const EFFECTS: Record<HapticEffect, () => Promise<void>> = {
  lightImpact: () => ExpoHaptics.impactAsync(ImpactFeedbackStyle.Light),
  mediumImpact: () => ExpoHaptics.impactAsync(ImpactFeedbackStyle.Medium),
  heavyImpact: () => ExpoHaptics.impactAsync(ImpactFeedbackStyle.Heavy),
  selectionTick: () => ExpoHaptics.selectionAsync(),
  success: () => ExpoHaptics.notificationAsync(NotificationFeedbackType.Success),
  error: () => ExpoHaptics.notificationAsync(NotificationFeedbackType.Error),
}

export const Haptics = {
  isAvailable: true,
  play(effect) {
    // Fails silently on devices without haptics or with haptics turned off.
    EFFECTS[effect]().catch(() => {})
  },
} satisfies Contract
