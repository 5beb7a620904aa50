import { OnboardingV4NotificationView } from '@core/Components/OnboardingV4/Notification/OnboardingV4NotificationView'
import { NotificationPermission } from '@core/Platform/NotificationPermission'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useDeferredRender } from '../useDeferredRender'
import { useFinishOnboarding } from '../useFinishOnboarding'

/** A question that can't be asked keeps nobody out of the app. */
async function requestPermissions(): Promise<boolean> {
  const isGranted = await NotificationPermission.request().catch(error => {
    LogError(error, { prefix: 'Onboarding' })
    return false
  })
  await NotificationPermission.requestTracking().catch(LogError)
  return isGranted
}

export function NotificationScreen() {
  const finish = useFinishOnboarding()
  return (
    <OnboardingV4NotificationView
      isReady={useDeferredRender()}
      onAllow={async () => finish((await requestPermissions()) ? 'granted' : 'denied')}
      onPostpone={() => finish('denied')}
    />
  )
}
