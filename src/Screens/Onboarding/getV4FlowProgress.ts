import { OnboardingV4NavigatorScreen, type OnboardingV4Route } from './OnboardingV4NavigatorScreen'

const FLOW = Object.values(OnboardingV4NavigatorScreen)

/**
 * How far along the flow a step is, from 0 to 1. Answers that skip a step leave a gap, so that no other step ever
 * changes its place.
 */
export const getV4FlowProgress = (route: OnboardingV4Route) => FLOW.indexOf(route) / (FLOW.length - 1)
