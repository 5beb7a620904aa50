import { POPUP_DISMISS_ANIMATION_DURATION } from '@core/DesignSystem/Bulletin/constants'
import { IS_WEB } from '@core/Platform/Flags'

/** On phones the popup's sheet must close before the next one opens. Menus in browsers need no delay. */
export const afterPopup = (open: () => void) => () => {
  setTimeout(open, IS_WEB ? 0 : POPUP_DISMISS_ANIMATION_DURATION)
}
