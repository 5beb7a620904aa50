import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { fetchSessionAction, validateTokenAction } from '@core/Store/Auth/AuthActions'
import { fetchOnboardingStatusAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

/** Until the first two have answered, the splash screen stays. */
export function useSessionBootstrap() {
  const dispatch = useAppDispatch()
  useMount(() => {
    dispatch(fetchSessionAction())
    dispatch(fetchOnboardingStatusAction())
    dispatch(validateTokenAction())
  })
}
