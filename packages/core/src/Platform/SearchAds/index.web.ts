import type { LoadSearchAdsData } from './types'

export const loadSearchAdsData: LoadSearchAdsData = async () => undefined
