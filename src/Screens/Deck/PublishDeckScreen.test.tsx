import { DeckCollaborationRole, DeckCollaborationState } from '@core/Models/DeckEnums'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import PublishDeckScreen from './PublishDeckScreen'

type Props = ComponentProps<typeof PublishDeckScreen>

async function openPublishing(role: DeckCollaborationRole) {
  const deck = buildDeck({ collaboration: { count: 1, role, state: DeckCollaborationState.active } })
  const goBack = jest.fn()
  const navigation: Partial<Props['navigation']> = { goBack, setOptions: jest.fn() }
  await renderWithStore(
    <PublishDeckScreen
      navigation={navigation as Props['navigation']}
      route={{ key: '', name: 'DeckPublishSettings', params: { deckId: deck.id } }}
    />,
    { state: { decks: { decks: [deck] } } },
  )
  return goBack
}

test('only the owner of a shared deck gets the form for publishing it', async () => {
  expect(await openPublishing(DeckCollaborationRole.owner)).not.toHaveBeenCalled()
  expect(screen.getByText('Submit for review')).toBeTruthy()

  expect(await openPublishing(DeckCollaborationRole.editor)).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Submit for review')).toBeNull()
})
