import type { Haptics as Contract } from './types'

const none: Contract = { isAvailable: false, play: () => undefined }

export const Haptics = none
