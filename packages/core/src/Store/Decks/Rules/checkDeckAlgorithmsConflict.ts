import { AlgorithmPreset } from '@core/Models/DeckEnums'

/** Decks of one tree are studied in one way, so a speed-learning deck goes only with its like. */
export const checkDeckAlgorithmsConflict = (
  movedPreset: AlgorithmPreset,
  destinationPreset: AlgorithmPreset | undefined,
): boolean =>
  destinationPreset !== undefined &&
  (movedPreset === AlgorithmPreset.speedLearning) !== (destinationPreset === AlgorithmPreset.speedLearning)
