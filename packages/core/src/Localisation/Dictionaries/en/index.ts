import { Accounts } from './Accounts'
import { Common } from './Common'
import { Onboarding } from './Onboarding'

/** What is said before the app's home opens. The rest comes with it, from `later.ts`. */
export const english = {
  ...Accounts,
  ...Common,
  ...Onboarding,
}
