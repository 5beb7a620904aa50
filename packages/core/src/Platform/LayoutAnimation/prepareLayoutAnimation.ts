import { IS_ANDROID } from '@core/Platform/Flags'
import { LayoutAnimation } from 'react-native'

/** Animates the next layout change; views that appear or disappear fade. Android changes at once. */
export function prepareLayoutAnimation(duration = 200) {
  if (IS_ANDROID) return
  LayoutAnimation.configureNext(
    LayoutAnimation.create(duration, LayoutAnimation.Types.easeOut, LayoutAnimation.Properties.opacity),
  )
}
