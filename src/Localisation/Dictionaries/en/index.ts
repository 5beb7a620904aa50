import { Accounts } from './Accounts'
import { Onboarding } from './Onboarding'
import { Shell } from './Shell'

/** What is said before the app's home opens. The rest comes with it, from `later.ts`. */
export const english = {
  ...Accounts,
  ...Onboarding,
  ...Shell,
}
