import { useMemo } from 'react'
import { useLatestCallback } from '../../Hooks/useLatestCallback'
import type { ShortcutScopeKey } from '../../KeyboardShortcuts/ShortcutScopeKey'
import type { ShortcutType } from '../../KeyboardShortcuts/ShortcutType'
import { useShortcuts } from '../../KeyboardShortcuts/useShortcuts'

type Props = {
  type: ShortcutType
  scopes?: ShortcutScopeKey | readonly ShortcutScopeKey[]
  isNativeShortcutEnabled?: boolean
  isDisabled?: boolean
  onPress: () => void
}

/** Presses a touchable by a key. Its own component, so that touchables without a shortcut skip this work. */
export function ShortcutBinding({ type, scopes, isNativeShortcutEnabled, isDisabled, onPress }: Props) {
  const handler = useLatestCallback(onPress)
  const shortcut = useMemo(
    () => ({ type, handler, options: { enabled: !isDisabled, scopes } }),
    [type, handler, isDisabled, scopes],
  )
  useShortcuts(shortcut, isNativeShortcutEnabled)
  return null
}
