import type { KeyboardLock as KeyboardLockContract } from './types'

/** On phones layers block the touches, and there are no keys to block. */
export const KeyboardLock = { hold: () => () => undefined } satisfies KeyboardLockContract
