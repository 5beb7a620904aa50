import { type FirebaseOptions, initializeApp } from '@firebase/app'
import { getRemoteConfig } from '@firebase/remote-config'

export { fetchAndActivate, getAll, onConfigUpdate } from '@firebase/remote-config'

export const startRemoteConfig = (options: FirebaseOptions) => getRemoteConfig(initializeApp(options))
