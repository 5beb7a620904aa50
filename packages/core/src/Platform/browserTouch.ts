/**
 * For surfaces that follow a finger. The browser would scroll instead, and Safari, which has no other name for
 * `userSelect`, would select the texts around them.
 */
export const FOLLOWS_FINGERS = {
  touchAction: 'none',
  userSelect: 'none',
  WebkitUserSelect: 'none',
} as const
