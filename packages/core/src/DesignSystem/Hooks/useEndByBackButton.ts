import { DismissKey } from '@core/Platform/DismissKey'
import { IS_ANDROID } from '@core/Platform/Flags'
import { useEffect } from 'react'
import { useIsScreenFocused } from './useIsScreenFocused'
import { useLatestCallback } from './useLatestCallback'

/** On Android, the back button ends a mode of the screen, such as its search, before it leaves the screen itself. */
export function useEndByBackButton(isOn: boolean, end: () => void) {
  const isListening = useIsScreenFocused() && isOn && IS_ANDROID
  const latestEnd = useLatestCallback(end)
  useEffect(() => (isListening ? DismissKey.listen(latestEnd) : undefined), [isListening, latestEnd])
}
