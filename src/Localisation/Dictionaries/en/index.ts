import { Onboarding } from './Onboarding'
import { Shell } from './Shell'

/** The texts of the onboarding and the splash screen. All others load with the home stack, from `later.ts`. */
export const english = {
  ...Onboarding,
  ...Shell,
}
