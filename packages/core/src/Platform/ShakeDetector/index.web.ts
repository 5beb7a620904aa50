import type { ShakeDetector as Contract } from './types'

const none: Contract = { isAvailable: false, listen: () => () => undefined }

export const ShakeDetector = none
