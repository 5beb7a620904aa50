import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useMemo } from 'react'

type Options = {
  cardsPreviewState: { currentExampleCardIdx: number; exampleCards: readonly unknown[] }
  handleNavigateToPreviousPage: () => void
  handleNavigateToNextPage: () => void
  handleClose: () => void
}

const scopes = ShortcutScopeKey.cardPreview

/** The shortcuts of the example cards. Going on past the last card loads more. */
export function useCardPreviewShortcuts({ cardsPreviewState, ...handlers }: Options): Shortcut[] {
  const close = useLatestCallback(handlers.handleClose)
  const showPrevious = useLatestCallback(handlers.handleNavigateToPreviousPage)
  const showNext = useLatestCallback(handlers.handleNavigateToNextPage)
  const { currentExampleCardIdx, exampleCards } = cardsPreviewState
  const hasPrevious = currentExampleCardIdx > 0
  const hasNext = currentExampleCardIdx <= exampleCards.length

  return useMemo(
    () => [
      { type: ShortcutType.Close, handler: close, options: { scopes } },
      { type: ShortcutType.Previous, handler: showPrevious, options: { enabled: hasPrevious, scopes } },
      { type: ShortcutType.Next, handler: showNext, options: { enabled: hasNext, scopes } },
    ],
    [close, showPrevious, showNext, hasPrevious, hasNext],
  )
}
