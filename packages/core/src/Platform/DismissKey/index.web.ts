import { checkIsComposing } from '@core/Utils/checkIsComposing'
import { BackButton } from './BackButton'
import type { DismissKey as DismissKeyContract } from './types'

export const DismissKey = {
  listen: onPress => {
    const listener = (event: Event) => {
      if (!(event instanceof KeyboardEvent) || event.key !== 'Escape') return
      // The focused content may have handled the key, and input methods use it to close their lists.
      if (event.defaultPrevented || checkIsComposing(event)) return
      event.preventDefault()
      onPress()
    }
    // Text fields stop the event at React's root, and without a focus it starts outside the root.
    const places = [document.getElementById('root'), window]
    for (const place of places) place?.addEventListener('keydown', listener)
    const stopHoldingBack = BackButton.listen(onPress)
    return () => {
      stopHoldingBack()
      for (const place of places) place?.removeEventListener('keydown', listener)
    }
  },
} satisfies DismissKeyContract
