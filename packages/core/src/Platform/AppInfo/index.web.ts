import { expo } from '../../../../../app.json'
import type { AppInfo } from './types'

export const appInfo: AppInfo = {
  version: expo.version,
  buildNumber: '',
  packageName: '',
}
