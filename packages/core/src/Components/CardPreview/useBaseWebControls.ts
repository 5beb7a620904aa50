import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useMemo } from 'react'

const scopes = ShortcutScopeKey.cardPreview

/** Moves a preview by arrows and keys. The caller registers the returned shortcuts and passes them to its cards. */
export function useBaseWebControls(
  onSnapToItem: (index: number) => void,
  currentIndex: number,
  data: readonly unknown[],
  onFlip: () => void,
  isFlipEnabled: boolean,
) {
  const isPreviousDisabled = currentIndex <= 0
  const isNextDisabled = currentIndex >= data.length - 1
  const navigateToPreviousPage = useLatestCallback(() => onSnapToItem(currentIndex - 1))
  const navigateToNextPage = useLatestCallback(() => onSnapToItem(currentIndex + 1))
  const flip = useLatestCallback(onFlip)

  const shortcuts = useMemo(
    (): Shortcut[] => [
      { type: ShortcutType.Flip, handler: flip, options: { enabled: isFlipEnabled, scopes } },
      {
        type: ShortcutType.Previous,
        handler: navigateToPreviousPage,
        options: { enabled: !isPreviousDisabled, scopes },
      },
      { type: ShortcutType.Next, handler: navigateToNextPage, options: { enabled: !isNextDisabled, scopes } },
    ],
    [flip, isFlipEnabled, navigateToPreviousPage, isPreviousDisabled, navigateToNextPage, isNextDisabled],
  )
  return { navigateToPreviousPage, navigateToNextPage, isPreviousDisabled, isNextDisabled, shortcuts }
}
