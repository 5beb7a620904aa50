import { getDifferentiationType } from '@core/Components/OnboardingV4/Answers/getDifferentiationType'
import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { OnboardingV4CompletionView } from '@core/Components/OnboardingV4/Completion/OnboardingV4CompletionView'
import { OnboardingV4Diff1View } from '@core/Components/OnboardingV4/Diff1/OnboardingV4Diff1View'
import { OnboardingV4Diff2View } from '@core/Components/OnboardingV4/Diff2/OnboardingV4Diff2View'
import { OnboardingV4Diff3View } from '@core/Components/OnboardingV4/Diff3/OnboardingV4Diff3View'
import { OnboardingV4ExamDateView } from '@core/Components/OnboardingV4/ExamDate/OnboardingV4ExamDateView'
import { OnboardingV4LoadingView } from '@core/Components/OnboardingV4/Loading/OnboardingV4LoadingView'
import { OnboardingV4NotificationView } from '@core/Components/OnboardingV4/Notification/OnboardingV4NotificationView'
import { OnboardingV4DetailSubjectView } from '@core/Components/OnboardingV4/OnboardingV4DetailSubjectView'
import { OnboardingV4PurposeView } from '@core/Components/OnboardingV4/OnboardingV4PurposeView'
import { OnboardingV4SubjectView } from '@core/Components/OnboardingV4/OnboardingV4SubjectView'
import { V4Purpose, V4Subject } from '@core/Models/Onboarding'
import { IS_WEB } from '@core/Platform/Flags'
import { Notifications } from '@core/Platform/Notifications'
import { requestTrackingPermission } from '@core/Platform/TrackingPermission'
import { LogError } from '@core/Services/CrashReporting/Log'
import { getPersonalizedDecksV4Action } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useIsFocused } from '@react-navigation/native'
import { ScreenErrorBoundary } from '../ScreenErrorBoundary'
import { useDeferredRender } from '../useDeferredRender'
import { useFinishOnboarding } from '../useFinishOnboarding'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function SubjectScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4SubjectView
      onRequestNextStep={() => navigate('OnboardingV4DetailSubject')}
      onRequestNextStepForOthers={() => navigate('OnboardingV4Loading')}
    />
  )
}

export function PurposeScreen() {
  const { navigate } = useOnboardingV4Navigation()
  const goOn = (purpose: V4Purpose) => {
    if (purpose !== V4Purpose.languageProficiency) return navigate('OnboardingV4Subject')
    useOnboardingV4Store.getState().setSubject(V4Subject.languages)
    navigate('OnboardingV4DetailSubject')
  }
  return <OnboardingV4PurposeView onRequestNextStep={goOn} />
}

export function DetailSubjectScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4DetailSubjectView onRequestNextStep={() => navigate('OnboardingV4Loading')} />
}

/** Requests a first deck and texts for the next step, to fit the answers. Without texts the step shows its own. */
function useGetPersonalizedDecksV4() {
  const dispatch = useAppDispatch()
  return () => {
    const { purpose, subject, detailTopic, setDiff1Screen } = useOnboardingV4Store.getState()
    dispatch(
      getPersonalizedDecksV4Action({
        onboardingData: {
          purpose,
          subject,
          detailTopic,
          differentiationType: getDifferentiationType(subject, detailTopic),
        },
        onComplete: result => {
          if ('data' in result) setDiff1Screen(result.data.diff1Screen)
        },
      }),
    )
  }
}

function LoadingStep() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4LoadingView
      isFocused={useIsFocused()}
      onStart={useGetPersonalizedDecksV4()}
      onNavigateNext={() => navigate('OnboardingV4Diff1')}
    />
  )
}

export function Diff1Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4Diff1View
      isReady={useDeferredRender()}
      onRequestNextStep={() => navigate('OnboardingV4ExamDate')}
    />
  )
}

export function ExamDateScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4ExamDateView onRequestNextStep={() => navigate('OnboardingV4Diff2')} />
}

export function Diff2Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4Diff2View
      isReady={useDeferredRender()}
      onRequestNextStep={() => navigate('OnboardingV4Diff3')}
    />
  )
}

export function Diff3Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4Diff3View onRequestNextStep={() => navigate('OnboardingV4Completion')} />
}

export function CompletionScreen() {
  const { navigate } = useOnboardingV4Navigation()
  const finish = useFinishOnboarding()
  const goOn = () => {
    // Browsers have no reminders.
    if (!IS_WEB && Notifications.isAvailable) navigate('OnboardingV4Notification')
    else finish('denied')
  }
  return <OnboardingV4CompletionView onRequestNextStep={goOn} />
}

/** If the device fails to ask for the permission, the onboarding continues without it. */
async function requestPermissions(): Promise<boolean> {
  const permission = await Notifications.requestPermission().catch(error =>
    LogError(error, { prefix: 'Onboarding' }),
  )
  await requestTrackingPermission().catch(LogError)
  return permission === 'granted'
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

export const LoadingScreen = () => (
  <ScreenErrorBoundary name="Loading">
    <LoadingStep />
  </ScreenErrorBoundary>
)
