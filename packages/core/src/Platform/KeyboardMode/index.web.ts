import type { KeyboardMode as KeyboardModeContract } from './types'

export const KeyboardMode = { pan: () => () => undefined } satisfies KeyboardModeContract
