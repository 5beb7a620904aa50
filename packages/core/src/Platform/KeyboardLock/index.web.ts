import type { KeyboardLock as KeyboardLockContract } from './types'

type Holder = { onEscape?: () => void }

const holders = new Set<Holder>()

function swallow(event: KeyboardEvent) {
  if (holders.size === 0) return
  // Browser shortcuts still work, so that the user can leave or reload a page that hangs.
  if (event.metaKey || event.ctrlKey || event.altKey || /^F\d/.test(event.key)) return
  event.preventDefault()
  event.stopImmediatePropagation()
  if (event.key === 'Escape') for (const { onEscape } of holders) onEscape?.()
}

// Registered at startup, since earlier listeners would still receive the keys.
if (typeof window !== 'undefined') window.addEventListener('keydown', swallow, true)

export const KeyboardLock = {
  hold: (onEscape?: () => void) => {
    const holder = { onEscape }
    holders.add(holder)
    return () => {
      holders.delete(holder)
    }
  },
} satisfies KeyboardLockContract
