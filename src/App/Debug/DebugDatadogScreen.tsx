import { Alert } from '@core/DesignSystem/Alert/Alert'
import {
  getDatadogEnv,
  getDatadogSessionSampleRate,
  isDatadogRumEnabled,
} from '@core/Services/Monitoring/monitoringSettings'
import { restartApp } from '@core/Services/Restart/restartApp'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { DebugList } from './DebugList'

export function DebugDatadogScreen() {
  const [isForced, setIsForced] = usePersistedBooleanState(
    SyncStorageKey.DebugDatadogForceSessionSampling,
    false,
  )
  const force = (isOn: boolean) => {
    setIsForced(isOn)
    Alert.show({
      title: `Datadog force sampling ${isOn ? 'enabled' : 'disabled'}`,
      body: 'Restart the app to apply this Datadog RUM session sampling setting.',
    })
  }
  const env = getDatadogEnv()
  return (
    <DebugList
      sections={[
        {
          rows: [
            {
              title: 'Force 100% session sampling',
              subtitle: 'Applies after app restart',
              isOn: isForced,
              onSwitch: force,
            },
            { title: 'Restart app', onPress: restartApp },
          ],
        },
        {
          rows: [
            { title: 'RUM enabled', value: isDatadogRumEnabled ? 'Yes' : 'No' },
            { title: 'Environment', value: env },
            {
              title: 'Session sample rate',
              subtitle: 'Value used on next app start',
              value: `${getDatadogSessionSampleRate(env)}%`,
            },
          ],
        },
      ]}
    />
  )
}
