import type { CardViewHandle } from '@core/Components/CardView/types'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { useShortcuts } from '@core/DesignSystem/KeyboardShortcuts/useShortcuts'
import { type RefObject, useMemo } from 'react'

/** Scrolls a long card with the arrow keys. In browsers the card is in a frame, which would need a click first. */
export function useScrollKeys(cardView: RefObject<CardViewHandle | null>) {
  const shortcuts = useMemo(
    () =>
      (['up', 'down'] as const).map(
        (direction): Shortcut => ({
          keys: [[direction]],
          handler: () => cardView.current?.scroll(direction),
        }),
      ),
    [cardView],
  )
  useShortcuts(shortcuts)
}
