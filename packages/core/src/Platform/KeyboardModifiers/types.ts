export type KeyboardModifiers = { isShiftPressed: () => boolean }
