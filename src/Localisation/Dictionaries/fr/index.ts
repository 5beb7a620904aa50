import { Accounts } from './Accounts'
import { Feedback } from './Feedback'
import { Import } from './Import'
import { Onboarding } from './Onboarding'
import { Settings } from './Settings'
import { Shell } from './Shell'

export const translation = {
  ...Accounts,
  ...Feedback,
  ...Import,
  ...Onboarding,
  ...Settings,
  ...Shell,
}
