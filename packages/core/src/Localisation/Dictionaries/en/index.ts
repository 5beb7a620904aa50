import { Common } from './Common'
import { Onboarding } from './Onboarding'
import { Spoken } from './Spoken'

/** The texts of the onboarding and the splash screen. All others load with the home stack, from `later.ts`. */
export const english = {
  ...Common,
  ...Onboarding,
  ...Spoken,
}
