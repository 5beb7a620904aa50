import { hasAction, requestReview } from 'expo-store-review'
import type { StoreReview as Contract } from './types'

export const StoreReview = {
  isAvailable: true,
  async request() {
    if (await hasAction()) await requestReview()
  },
} satisfies Contract
