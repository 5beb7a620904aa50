import type { CardViewHandle } from '@core/Components/CardView/types'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { useShortcuts } from '@core/DesignSystem/KeyboardShortcuts/useShortcuts'
import { type RefObject, useMemo } from 'react'

/** Lets a long card be read to its end with the arrow keys. In a browser it stands in a frame, which needs a click first. */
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
