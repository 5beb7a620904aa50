import { POPUP_DISMISS_ANIMATION_DURATION } from '@core/DesignSystem/Bulletin/constants'
import { IS_WEB } from '@core/Platform/Flags'

/** The popup's sheet leaves before the next one comes. In a browser it is a menu, and nothing needs to wait. */
export const afterPopup = (open: () => void) => () => {
  setTimeout(open, IS_WEB ? 0 : POPUP_DISMISS_ANIMATION_DURATION)
}
