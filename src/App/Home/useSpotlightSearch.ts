import type { DeckId } from '@core/Models/Deck'
import { SearchIndex } from '@core/Platform/SearchIndex'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { selectRootDecks } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useStableValue } from '@core/Utils/useStableValue'
import { useEffect } from 'react'

/** Adds the decks to the device's search, and calls back with the one that the user taps there. */
export function useSpotlightSearch(onOpen: (deckId: DeckId) => void) {
  const decks = useStableValue(useAppSelector(selectRootDecks))

  useEffect(() => {
    SearchIndex.replaceItems(decks.map(({ id, name }) => ({ id: String(id), title: name }))).catch(LogError)
  }, [decks])

  useEffect(
    () =>
      SearchIndex.listen(id => {
        const deckId = Number(id)
        if (Number.isNaN(deckId)) return
        AppAnalytics.getInstance().logEvent('spotlight_search_deck_opened')
        onOpen(deckId)
      }),
    [onOpen],
  )
}
