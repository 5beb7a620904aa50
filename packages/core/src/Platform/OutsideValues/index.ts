import { Config } from '@core/Config/Config'
import { createFirebaseValues } from './createFirebaseValues'

export const outsideValues = Config.hasFirebaseInApps
  ? createFirebaseValues(
      () => import('@react-native-firebase/remote-config'),
      kit => kit.getRemoteConfig(),
    )
  : undefined
