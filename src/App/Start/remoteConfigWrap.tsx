import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { REMOTE_CONFIG_DEFAULTS } from '@core/Services/RemoteConfig/remoteConfigDefaults'
import { type ComponentType, useState } from 'react'
import { remoteValues } from './remoteValues'

function initRemoteConfig() {
  RemoteConfig.registerDefaults(REMOTE_CONFIG_DEFAULTS, remoteValues)
}

/** The last received values apply from the first render on. Needs the loaded SyncStorage. */
export function remoteConfigWrap(Component: ComponentType): ComponentType {
  return function RemoteConfigWrap() {
    useState(initRemoteConfig)
    return <Component />
  }
}
