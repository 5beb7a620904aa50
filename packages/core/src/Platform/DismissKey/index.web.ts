import type { DismissKey as DismissKeyContract } from './types'

export const DismissKey = {
  listen: onPress => {
    const listener = (event: KeyboardEvent) => {
      // What stands inside may take the key for itself, and input methods close their own lists by it.
      if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return
      event.preventDefault()
      onPress()
    }
    window.addEventListener('keydown', listener)
    return () => window.removeEventListener('keydown', listener)
  },
} satisfies DismissKeyContract
