import { Accounts } from './Accounts'
import { Feedback } from './Feedback'
import { Import } from './Import'
import { Settings } from './Settings'

/** What only the app's home and the screens above it say. */
export const laterEnglish = {
  ...Accounts,
  ...Feedback,
  ...Import,
  ...Settings,
}
