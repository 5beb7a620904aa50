import { useAppState } from '@core/DesignSystem/Hooks/useAppState'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { InstallAttribution } from '@core/Platform/InstallAttribution'
import { loadSearchAdsData } from '@core/Platform/SearchAds'
import { readAdvertisingId } from '@core/Platform/TrackingPermission'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { type UserChanges, updateUserAction } from '@core/Store/Auth/AuthActions'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useEffect, useState } from 'react'

/** Logs once which App Store advertisement led to the installation. After a failure, the next start tries again. */
async function logSearchAds() {
  if (SyncStorage.getBool(SyncStorageKey.HasLoggedASA)) return
  const data = await loadSearchAdsData()
  if (!data) return
  const parameters = Object.fromEntries(Object.entries(data).map(([name, value]) => [`asa_${name}`, value]))
  AppAnalytics.getInstance().setUserProperties(parameters)
  AppAnalytics.getInstance().logEvent('asa_attribution_received', parameters)
  SyncStorage.setBool(SyncStorageKey.HasLoggedASA, true)
  if (data.attribution === true) SyncStorage.setBool(SyncStorageKey.IsASAUser, true)
}

/** Sends the advertising id to the service, if the user allows it. */
function useAdvertisingId() {
  const dispatch = useAppDispatch()
  const isAuthorized = useIsUserAuthorized()
  const appState = useAppState()
  const [params, setParams] = useState<UserChanges>()

  useEffect(() => {
    if (appState !== 'active') return
    readAdvertisingId().then(
      found => {
        if (!found) return
        AppAnalytics.getInstance().logOnce('att_request', { type: found.id ? 'granted' : 'denied' })
        if (found.id) setParams({ [found.name]: found.id })
      },
      () => {},
    )
  }, [appState])
  useEffect(() => {
    if (isAuthorized && params) dispatch(updateUserAction({ params, silent: true }))
  }, [isAuthorized, params, dispatch])
}

/** Finds the advertisement that led to the installation, in builds with services that need it. */
export function useInstallAttribution() {
  useAdvertisingId()
  useMount(() => {
    InstallAttribution.start().catch(LogError)
    logSearchAds().catch(error => LogError(new Error('Failed to log ASA data'), { extra: { error } }))
  })
}
