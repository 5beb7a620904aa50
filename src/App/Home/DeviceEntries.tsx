import type { DeckId } from '@core/Models/Deck'
import { useCallback } from 'react'
import { useHomeNavigation } from '../Navigation/useHomeNavigation'
import { useSiriShortcutsObserver } from './useSiriShortcutsObserver'
import { useSpotlightSearch } from './useSpotlightSearch'

/** Leads from a voice shortcut and from the search of the device to the deck. Shows nothing itself. */
export function DeviceEntries() {
  const { navigate } = useHomeNavigation()
  const openDeck = useCallback((deckId: DeckId) => navigate('DeckInfo', { deckId }), [navigate])
  useSiriShortcutsObserver(openDeck)
  useSpotlightSearch(openDeck)
  return null
}
