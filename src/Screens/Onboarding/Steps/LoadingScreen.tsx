import { getDifferentiationType } from '@core/Components/OnboardingV4/Answers/getDifferentiationType'
import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { OnboardingV4LoadingView } from '@core/Components/OnboardingV4/Loading/OnboardingV4LoadingView'
import { getPersonalizedDecksV4Action } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useIsFocused } from '@react-navigation/native'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

/** Fits the next step to the answers. When the service can't, that step has texts of its own. */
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

export function LoadingScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4LoadingView
      isFocused={useIsFocused()}
      onStart={useGetPersonalizedDecksV4()}
      onNavigateNext={() => navigate('OnboardingV4Diff1')}
    />
  )
}
