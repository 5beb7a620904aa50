import type { DeckId } from '@core/Models/Deck'
import type { OnResult } from '@core/Store/Utils/Completion'
import { createAction } from '@reduxjs/toolkit'
import type { AlgorithmSettings } from './AlgorithmAPI'

export const getAlgorithmSettingsAction = createAction<{
  deckId: DeckId
  onComplete: OnResult<AlgorithmSettings>
}>('decks/getAlgorithmSettings')
export const updateAlgorithmSettingsAction = createAction<{
  deckId: DeckId
  algorithmSettings: AlgorithmSettings
  onComplete: OnResult<AlgorithmSettings>
}>('decks/updateAlgorithmSettings')
export const updateAlgorithmSettingsSucceededAction = createAction<{
  deckId: DeckId
  algorithmSettings: AlgorithmSettings
}>('decks/updateAlgorithmSettingsSucceeded')

export const getAlgorithmSettingsSucceededAction = createAction('decks/getAlgorithmSettingsSucceeded')
export const getAlgorithmSettingsFailedAction = createAction('decks/getAlgorithmSettingsFailed')
export const updateAlgorithmSettingsFailedAction = createAction('decks/updateAlgorithmSettingsFailed')
