import type { CreateAnalyticsServices } from './types'

/** On phones these services need files of the owner's accounts built into the app. */
export const createAnalyticsServices: CreateAnalyticsServices = () => []
