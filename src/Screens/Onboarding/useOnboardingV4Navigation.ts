import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { OnboardingV4Params } from './OnboardingV4NavigatorScreen'

export const useOnboardingV4Navigation = () => useNavigation<StackNavigationProp<OnboardingV4Params>>()
