import type { Deck, DeckId } from '@core/Models/Deck'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import { useMemo } from 'react'
import { useAppSelector } from '../../Utils/useAppSelector'
import { flattenTrees } from '../Arrangement/lightHierarchy'
import { selectAllDecks, selectLightHierarchy } from '../DecksSelectors'

/** The nested decks of a root deck, those outside folders first. */
export function getRootDeckDescendantsIds(
  rootDeckId: DeckId | undefined,
  lightHierarchy: LightHierarchy | undefined,
): DeckId[] {
  if (rootDeckId === undefined || !lightHierarchy) return []
  const { decks, folders } = lightHierarchy
  return flattenTrees([...decks, ...folders.flatMap(folder => folder.decks)])
    .filter(deck => deck.rootDeckId === rootDeckId && deck.id !== rootDeckId)
    .map(({ id }) => id)
}

export function useRootDeckDescendants(rootDeck: Deck | undefined): Deck[] {
  const lightHierarchy = useAppSelector(selectLightHierarchy)
  const decks = useAppSelector(selectAllDecks)
  const rootDeckId = rootDeck?.id
  return useMemo(() => {
    const ids = new Set(getRootDeckDescendantsIds(rootDeckId, lightHierarchy))
    return decks.filter(({ id }) => ids.has(id))
  }, [rootDeckId, lightHierarchy, decks])
}
