import type { KeyboardModifiers } from './types'

/** Touches have no modifiers. */
export const KeyboardService = { isShiftPressed: () => false } satisfies KeyboardModifiers
