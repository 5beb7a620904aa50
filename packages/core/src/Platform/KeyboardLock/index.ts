import type { KeyboardLock as KeyboardLockContract } from './types'

/** On phones what lies over the screens takes the touches, and no key stands in for them. */
export const KeyboardLock = { hold: () => () => undefined } satisfies KeyboardLockContract
