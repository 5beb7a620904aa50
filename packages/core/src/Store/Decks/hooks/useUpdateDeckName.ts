import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { DeckId } from '@core/Models/Deck'
import { useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { updateDeckAction } from '../DecksActions'

export function useUpdateDeckName() {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(false)

  const updateDeckName = (deckId: DeckId, name: string, onRenamed: () => void) => {
    setIsLoading(true)
    const onComplete = (error?: Error) => {
      setIsLoading(false)
      if (error) Alert.showError(error)
      else onRenamed()
    }
    dispatch(updateDeckAction({ deckId, params: { name }, isSilent: true, onComplete }))
  }
  return { updateDeckName, isLoading }
}
