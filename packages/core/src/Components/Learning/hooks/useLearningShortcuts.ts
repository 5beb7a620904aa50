import type { Shortcut } from '@core/DesignSystem/KeyboardShortcuts/Shortcut'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { useMemo } from 'react'

const REPETITION_KEYS = [
  [ShortcutType.SpacedRepetitionAgain, CardAnswerButtonType.again],
  [ShortcutType.SpacedRepetitionHard, CardAnswerButtonType.hard],
  [ShortcutType.SpacedRepetitionGood, CardAnswerButtonType.good],
  [ShortcutType.SpacedRepetitionEasy, CardAnswerButtonType.easy],
] as const
const SPEED_KEYS = [
  [ShortcutType.SpeedLearningNotQuite, CardAnswerButtonType.notQuite],
  [ShortcutType.SpeedLearningGotIt, CardAnswerButtonType.gotIt],
] as const

/** For keys that are pressed while the card has the keyboard. Elsewhere the buttons answer them. */
export function useLearningShortcuts(
  algorithmType: AlgorithmType,
  onFlip: () => void,
  onAnswer: (answer: CardAnswerButtonType) => void,
  onUndo: (() => void) | undefined,
  onToggleTypeAnswer: () => void,
): Shortcut[] {
  return useMemo(() => {
    const answerKeys = algorithmType === AlgorithmType.spacedRepetition ? REPETITION_KEYS : SPEED_KEYS
    return [
      ...answerKeys.map(([type, answer]) => ({ type, handler: () => onAnswer(answer) })),
      { type: ShortcutType.Flip, handler: onFlip },
      { type: ShortcutType.Undo, handler: () => onUndo?.() },
      { type: ShortcutType.ShowTypeAnswer, handler: onToggleTypeAnswer },
    ]
  }, [algorithmType, onFlip, onAnswer, onUndo, onToggleTypeAnswer])
}
