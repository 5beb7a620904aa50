import type { DeckId } from '@core/Models/Deck'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useEffect, useState } from 'react'
import { getCardDatabase } from '../Database/cardDatabase'
import { countDeckCards } from '../Database/cards'

/** The number of a root deck's downloaded cards, undefined until they have been counted. */
export function useCountDownloadedCards(deckId: DeckId): number | undefined {
  const [count, setCount] = useState<number>()
  useEffect(() => {
    const load = async () => setCount(await countDeckCards(await getCardDatabase(), deckId))
    load().catch(LogError)
  }, [deckId])
  return count
}
