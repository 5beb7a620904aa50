import { CoreI18n } from '@core/Localisation/CoreI18n'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'

/** For requests that got no answer. */
export const ConnectionError = new Error()

// Read when it is shown: by then the app may have noticed that the device is offline.
Object.defineProperty(ConnectionError, 'message', {
  get: () =>
    CoreI18n.t(
      InternetStateManager.getInstance().isConnected()
        ? 'Errors_NoServerConnection_Title'
        : 'Errors_Offline_Title',
    ),
})
