import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { DeckId } from '@core/Models/Deck'
import { InstallAttribution } from '@core/Platform/InstallAttribution'
import { useLinkTo } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useHomeNavigation } from '../Navigation/useHomeNavigation'
import { useSiriShortcutsObserver } from './useSiriShortcutsObserver'
import { useSpotlightSearch } from './useSpotlightSearch'

/** Opens the screens of voice shortcuts, search results of the device and advertisements. Renders nothing. */
export function DeviceEntries() {
  const { navigate } = useHomeNavigation()
  const openDeck = useCallback((deckId: DeckId) => navigate('DeckInfo', { deckId }), [navigate])
  useSiriShortcutsObserver(openDeck)
  useSpotlightSearch(openDeck)
  const linkTo = useLatestCallback(useLinkTo())
  useEffect(() => InstallAttribution.listen(linkTo), [linkTo])
  return null
}
