import { Config } from '@core/Config/Config'
import { TurboModuleRegistry } from 'react-native'

type Answers = Record<string, (...values: never[]) => unknown>

/** Stands in for the native side of an app that was built with Firebase. */
export function startFirebaseOnPhone(answers: Answers) {
  const phone = {
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    }),
    addListener() {},
    removeListeners() {},
    eventsNotifyReady() {},
    eventsAddListener() {},
    eventsRemoveListener() {},
    ...answers,
  }
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue(phone)
  jest.replaceProperty(Config, 'hasFirebaseInApps', true)
}
