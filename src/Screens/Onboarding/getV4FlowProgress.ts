import { OnboardingV4NavigatorScreen, type OnboardingV4Route } from './OnboardingV4NavigatorScreen'

/** The steps in the order of the flow. */
export const V4_FLOW_STEPS = Object.values(OnboardingV4NavigatorScreen)

/**
 * How far along the flow a step is, from 0 to 1. Answers that skip a step leave a gap, so that no other step ever
 * changes its place.
 */
export const getV4FlowProgress = (route: OnboardingV4Route) =>
  V4_FLOW_STEPS.indexOf(route) / (V4_FLOW_STEPS.length - 1)
