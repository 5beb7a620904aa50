import type { StoreReview as Contract } from './types'

const none: Contract = { isAvailable: false, request: async () => undefined }

export const StoreReview = none
