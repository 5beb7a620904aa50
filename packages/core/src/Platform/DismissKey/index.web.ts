import { BackButton } from './BackButton'
import type { DismissKey as DismissKeyContract } from './types'

export const DismissKey = {
  listen: onPress => {
    const listener = (event: Event) => {
      if (!(event instanceof KeyboardEvent) || event.key !== 'Escape') return
      // What stands inside may take the key for itself, and input methods close their own lists by it.
      if (event.defaultPrevented || event.isComposing) return
      event.preventDefault()
      onPress()
    }
    // Text fields let no key out of React's root, and without a focus the key comes from outside of it.
    const places = [document.getElementById('root'), window]
    for (const place of places) place?.addEventListener('keydown', listener)
    const stopHoldingBack = BackButton.listen(onPress)
    return () => {
      stopHoldingBack()
      for (const place of places) place?.removeEventListener('keydown', listener)
    }
  },
} satisfies DismissKeyContract
