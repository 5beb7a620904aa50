import { HAS_DEVELOPER_TOOLS } from '@core/Config/BuildFlags'
import { detectPlatform } from '../detectPlatform'
import { getPreviewedDevice } from '../getPreviewedDevice'

const isInPage = typeof document !== 'undefined'

export const device = detectPlatform({
  hasDocument: isInPage,
  userAgent: isInPage ? navigator.userAgent : '',
  touchPoints: isInPage ? navigator.maxTouchPoints : 0,
  protocol: isInPage ? window.location.protocol : '',
  // The device that this tab imitates, in builds with developer tools.
  previewedDevice:
    isInPage && HAS_DEVELOPER_TOOLS
      ? getPreviewedDevice(window.location.search, window.sessionStorage)
      : null,
})
