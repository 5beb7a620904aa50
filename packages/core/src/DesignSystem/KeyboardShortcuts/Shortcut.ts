import type { ShortcutScopeKey } from './ShortcutScopeKey'
import type { ShortcutType } from './ShortcutType'
import { type KeyCombination, SHORTCUTS_DATA_MAP } from './shortcutsData'

type ShortcutOptions = {
  /** True by default. */
  enabled?: boolean
  scopes?: ShortcutScopeKey | readonly ShortcutScopeKey[]
}

export type Shortcut = ({ type: ShortcutType } | { keys: readonly KeyCombination[] }) & {
  handler: () => void
  options?: ShortcutOptions
}

export const getCombinations = (shortcut: Shortcut): readonly KeyCombination[] =>
  'type' in shortcut ? SHORTCUTS_DATA_MAP[shortcut.type].keys : shortcut.keys
