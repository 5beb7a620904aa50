import { useEffect, useState } from 'react'
import { RemoteConfig } from './RemoteConfig'

/** The value at the first render, updated once the remote settings have loaded. */
function useRemoteConfigValue<Value>(read: () => Value): Value {
  const [readValue] = useState(() => read)
  const [value, setValue] = useState(readValue)
  useEffect(() => {
    let isMounted = true
    RemoteConfig.runAfterInit(() => {
      if (isMounted) setValue(() => readValue())
    })
    return () => {
      isMounted = false
    }
  }, [readValue])
  return value
}

export const useRemoteConfigNumber = (key: Parameters<typeof RemoteConfig.getNumber>[0]) =>
  useRemoteConfigValue(() => RemoteConfig.getNumber(key))

export const useRemoteConfigString = (key: Parameters<typeof RemoteConfig.getString>[0]) =>
  useRemoteConfigValue(() => RemoteConfig.getString(key))

export const useRemoteConfigBoolean = (key: Parameters<typeof RemoteConfig.getBoolean>[0]) =>
  useRemoteConfigValue(() => RemoteConfig.getBoolean(key))

export const useRemoteConfigJSON = <Key extends Parameters<typeof RemoteConfig.getJSON>[0]>(key: Key) =>
  useRemoteConfigValue(() => RemoteConfig.getJSON(key))
