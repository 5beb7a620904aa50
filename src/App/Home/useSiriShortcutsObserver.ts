import type { DeckId } from '@core/Models/Deck'
import { VoiceShortcuts } from '@core/Platform/VoiceShortcuts'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LearnSiriShortcutUserInfoKey, SiriShortcut } from '@core/Services/SiriShortcuts/SiriShortcuts'
import { useEffect } from 'react'

/** Calls back with the deck when the user starts study by voice. */
export function useSiriShortcutsObserver(onLearn: (deckId: DeckId) => void) {
  useEffect(
    () =>
      VoiceShortcuts.listen(({ activityType, userInfo }) => {
        const deckId = userInfo[LearnSiriShortcutUserInfoKey.deckId]
        if (activityType !== SiriShortcut.Learn || typeof deckId !== 'number') return
        AppAnalytics.getInstance().logEvent('siri_shortcut_learn')
        onLearn(deckId)
      }),
    [onLearn],
  )
}
