import type { Typing as TypingContract } from './types'

export const Typing = { whenPaused: step => step() } satisfies TypingContract
