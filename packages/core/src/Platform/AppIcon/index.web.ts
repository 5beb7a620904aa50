import type { AppIcon as Contract } from './types'

const none: Contract = { isAvailable: false, change: async () => undefined }

export const AppIcon = none
