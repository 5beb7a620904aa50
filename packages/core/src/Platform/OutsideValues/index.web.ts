import { Config } from '@core/Config/Config'
import { createFirebaseValues } from './createFirebaseValues'

export const outsideValues = Config.firebaseWeb.apiKey
  ? createFirebaseValues(
      () => import('./firebaseRemoteConfig'),
      kit => kit.startRemoteConfig(Config.firebaseWeb),
    )
  : undefined
