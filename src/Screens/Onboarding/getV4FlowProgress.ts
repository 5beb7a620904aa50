import { OnboardingV4NavigatorScreen, type OnboardingV4Route } from './OnboardingV4NavigatorScreen'

/** The steps in their order. */
export const V4_FLOW_STEPS = Object.values(OnboardingV4NavigatorScreen)

/** The progress at a step, from 0 to 1. Skipped steps leave a gap, so that the others keep their position. */
export const getV4FlowProgress = (route: OnboardingV4Route) =>
  V4_FLOW_STEPS.indexOf(route) / (V4_FLOW_STEPS.length - 1)
