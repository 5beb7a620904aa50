import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { Deck } from '@core/Models/Deck'
import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { useAskArchiveDeckConfirmation } from './useAskArchiveDeckConfirmation'

const { owner, editor } = DeckCollaborationRole
const share = (count: number, role: DeckCollaborationRole = owner) => ({
  collaboration: { count, role, state: DeckCollaborationState.active },
})

function Question({ deck }: { deck: Deck }) {
  const { askArchiveDeck } = useAskArchiveDeckConfirmation()
  useMount(() => askArchiveDeck(deck, 'deck_action'))
  return null
}

test.each([
  ['3 people will lose access to the cards and their progress', { ...share(3), isRootDeck: false }],
  ['1 person will lose access to the cards and their progress', { ...share(1), isRootDeck: false }],
  ['You can restore the deck from the archive later.', share(3)],
  ['You can restore the deck from the archive later.', { ...share(3, editor), isRootDeck: false }],
])('%s', async (body, overrides) => {
  const { shown, disconnect } = recordAlerts()
  await renderWithStore(<Question deck={buildDeck(overrides)} />)
  expect(shown).toMatchObject([['confirm', { title: 'Archive this deck?', body }]])
  disconnect()
})
