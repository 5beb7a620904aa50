import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { Deck } from '@core/Models/Deck'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useState } from 'react'

type Flag = {
  [Field in keyof Deck]-?: Deck[Field] extends boolean ? Field : never
}[keyof Deck]

/**
 * A flag of a deck behind a switch. The switch turns at once, and shows what the deck has as soon as the service has
 * answered, whether it took the change or not.
 */
export function useDeckSwitch(deck: Deck, field: Flag, wireName: string) {
  const [updateDeck] = useRequest(updateDeckAction)
  const [chosen, setChosen] = useState<{ value: boolean }>()

  const change = (value: boolean, onSuccess?: () => void) => {
    const choice = { value }
    const settle = () => setChosen(latest => (latest === choice ? undefined : latest))
    setChosen(choice)
    updateDeck(
      { deckId: deck.id, params: { [wireName]: value } },
      {
        onSuccess() {
          settle()
          onSuccess?.()
        },
        onFailure(error) {
          settle()
          Alert.showError(error)
        },
      },
    )
  }
  return [chosen?.value ?? deck[field], change] as const
}
