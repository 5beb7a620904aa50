import { IS_ANDROID } from '@core/Platform/Flags'
import { LayoutAnimation } from 'react-native'

/** The next change of the layout glides; what comes and goes fades. Android jumps. */
export function prepareLayoutAnimation(duration = 200) {
  if (IS_ANDROID) return
  LayoutAnimation.configureNext(
    LayoutAnimation.create(duration, LayoutAnimation.Types.easeOut, LayoutAnimation.Properties.opacity),
  )
}
