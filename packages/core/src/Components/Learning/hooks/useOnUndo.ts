import type { DeckId } from '@core/Models/Deck'
import { learnUndoAction } from '@core/Store/Learning/LearningActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { type LearningViewState, undoLearningStateExtraData } from '../State/learningState'
import type { ProcessCompletion } from './useProcessCompletion'
import type { StepGuard } from './useStepGuard'

type Options = {
  deckId: DeckId
  learnStartTimestamp: number
  state: LearningViewState
  guard: StepGuard
  processCompletion: ProcessCompletion
  onDone: () => void
}

/** Undoes the latest answer. Undefined when there is none. */
export function useOnUndo(options: Options): (() => void) | undefined {
  const { deckId, learnStartTimestamp, state, guard, processCompletion, onDone } = options
  const dispatch = useAppDispatch()
  if (!state.data.isUndoActionAvailable) return undefined
  return () => {
    if (!guard.begin()) return
    dispatch(
      learnUndoAction({
        deckId,
        learnStartTimestamp,
        onComplete: result => {
          guard.end()
          processCompletion({
            ...result,
            // A session that continues after a restart of the app may contain older answers.
            numberOfCardsLearned: Math.max(0, state.numberOfCardsLearned - 1),
            extraData: undoLearningStateExtraData(state.extraData),
          })
          onDone()
        },
      }),
    )
  }
}
