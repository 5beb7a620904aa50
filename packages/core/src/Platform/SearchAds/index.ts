import { Config } from '@core/Config/Config'
import { type NativeModule, requireOptionalNativeModule } from 'expo'
import type { LoadSearchAdsData } from './types'

declare class SearchAdsModule extends NativeModule {
  getToken(): Promise<string>
}

export const loadSearchAdsData: LoadSearchAdsData = async () => {
  if (!Config.hasSearchAds) return undefined
  const token = await requireOptionalNativeModule<SearchAdsModule>('TavoSearchAds')?.getToken()
  if (!token) return undefined
  const response = await fetch('https://api-adservices.apple.com/api/v1/', {
    method: 'POST',
    headers: { 'Content-Type': 'text/plain' },
    body: token,
  })
  if (!response.ok) throw new Error(`The attribution data was refused with status ${response.status}`)
  return response.json()
}
