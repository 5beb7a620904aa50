import { isAPIError } from '@core/API/APIError'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { InternetStateManager } from '@core/Services/Connectivity/InternetStateManager'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'

type LoadingErrorData = { title: string; subtitle?: string; shouldShowContactSupport?: boolean }

/** The gateway's answers while the service is down. */
const UNREACHABLE_STATUSES = [502, 504]

export function getLoadingErrorData(error: unknown): LoadingErrorData {
  if (!InternetStateManager.getInstance().isConnected()) {
    return { title: CoreI18n.t('Errors_Offline_Title'), subtitle: CoreI18n.t('Errors_Offline_Subtitle') }
  }
  if (isAPIError(error) && UNREACHABLE_STATUSES.includes(error.status)) {
    return {
      title: CoreI18n.t('Errors_NoServerConnection_Title'),
      subtitle: CoreI18n.t('Errors_NoServerConnection_Subtitle'),
    }
  }
  const title = CoreI18n.t('Errors_SomethingWentWrong_Title')
  if (!RemoteConfig.getString('supportEmail'))
    return { title, subtitle: CoreI18n.t('Errors_SomethingWentWrong') }
  return {
    title,
    subtitle: CoreI18n.t('Errors_SomethingWentWrong_Subtitle'),
    shouldShowContactSupport: true,
  }
}
