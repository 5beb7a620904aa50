import type { Card } from '@core/Models/Card'
import { createSelectors } from '@core/Store/Utils/createSelectors'
import { create } from 'zustand'
import { DEFAULT_LEARN_PROGRESS, type LearnProgress } from './State/learnProgress'

type LearningStore = {
  isActionsPopupVisible: boolean
  setIsActionsPopupVisible: (isVisible: boolean) => void
  progress: LearnProgress
  setProgress: (progress: LearnProgress) => void
  /** The card that is being changed, for the editor's screen. */
  editedCard?: Card
  setEditedCard: (card: Card) => void
}

/**
 * What the study screen's header and its body share. The screen itself does not change from card to card: it would
 * draw the whole navigation anew.
 */
export const useLearningStore = createSelectors(
  create<LearningStore>(set => ({
    isActionsPopupVisible: false,
    setIsActionsPopupVisible: isActionsPopupVisible => set({ isActionsPopupVisible }),
    progress: DEFAULT_LEARN_PROGRESS,
    setProgress: progress => set({ progress }),
    setEditedCard: editedCard => set({ editedCard }),
  })),
)
