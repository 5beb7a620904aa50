import { AlgorithmPreset } from '@core/Models/DeckEnums'

/** All decks of a tree use the same kind of study, so speed-learning decks can only be combined with each other. */
export const checkDeckAlgorithmsConflict = (
  movedPreset: AlgorithmPreset,
  destinationPreset: AlgorithmPreset | undefined,
): boolean =>
  destinationPreset !== undefined &&
  (movedPreset === AlgorithmPreset.speedLearning) !== (destinationPreset === AlgorithmPreset.speedLearning)
