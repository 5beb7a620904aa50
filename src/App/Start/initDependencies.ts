import { DefaultHeaderKey, registerDefaultHeader } from '@core/API/DefaultHeaders'
import { Config } from '@core/Config/Config'
import { startCrashKit } from '@core/Platform/CrashKit'
import { deviceInfo } from '@core/Platform/DeviceInfo'
import { followUncaughtErrors } from '@core/Platform/UncaughtErrors'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { registerPreRestartAppPromise } from '@core/Services/Restart/restartApp'
import { purgeCaches } from '@core/Store/Persistence/purgeCaches'
import { PERSISTOR, STORE } from '@core/Store/STORE'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'
import { beforeSend } from './beforeSend'
import { followOtherPages } from './followOtherPages'
import { sendCrashReport } from './sendCrashReport'

/** Prepares everything that the first render needs. Must not read the settings, which have not loaded yet. */
export function initDependencies() {
  StoreRegistry.setStore(STORE)
  SentryAdapter.init({
    beforeSend,
    send: Config.crashReportsDsn ? startCrashKit(Config.crashReportsDsn) : sendCrashReport,
  })
  followUncaughtErrors(SentryAdapter.captureException)
  deviceInfo
    .getDeviceID()
    .then(id => registerDefaultHeader(DefaultHeaderKey.deviceId, id))
    .catch(LogError)
  registerPreRestartAppPromise(() => purgeCaches(PERSISTOR))
  followOtherPages()
}
