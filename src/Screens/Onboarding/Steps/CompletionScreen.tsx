import { OnboardingV4CompletionView } from '@core/Components/OnboardingV4/Completion/OnboardingV4CompletionView'
import { NotificationPermission } from '@core/Platform/NotificationPermission'
import { useFinishOnboarding } from '../useFinishOnboarding'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function CompletionScreen() {
  const { navigate } = useOnboardingV4Navigation()
  const finish = useFinishOnboarding()
  const goOn = () => {
    if (NotificationPermission.isAvailable) navigate('OnboardingV4Notification')
    else finish('denied')
  }
  return <OnboardingV4CompletionView onRequestNextStep={goOn} />
}
