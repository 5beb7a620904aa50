import type { KeyboardModifiers } from './types'

/** Touches know no modifiers. */
export const KeyboardService = { isShiftPressed: () => false } satisfies KeyboardModifiers
