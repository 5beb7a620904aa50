import { DeckState } from '@core/Models/DeckEnums'

export const checkIsDeckProcessing = (state: DeckState | undefined): boolean => state === DeckState.processing
export const checkIsDeckProcessingFailed = (state: DeckState | undefined): boolean =>
  state === DeckState.processingFailed
