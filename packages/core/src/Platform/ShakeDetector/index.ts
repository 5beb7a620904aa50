import { Accelerometer } from 'expo-sensors'
import { createShakeFilter } from './createShakeFilter'
import type { ShakeDetector as Contract } from './types'

/** Milliseconds between two sensor readings. */
const INTERVAL = 60

export const ShakeDetector = {
  isAvailable: true,
  listen(onShake) {
    const feel = createShakeFilter(onShake)
    Accelerometer.setUpdateInterval(INTERVAL)
    const subscription = Accelerometer.addListener(acceleration => feel(acceleration, Date.now()))
    return () => subscription.remove()
  },
} satisfies Contract
