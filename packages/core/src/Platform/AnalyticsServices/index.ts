import type { CreateAnalyticsServices } from './types'

/** Phones would need files from the owner's accounts in the build. */
export const createAnalyticsServices: CreateAnalyticsServices = () => []
