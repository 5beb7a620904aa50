import { createSelectors } from '@core/Store/Utils/createSelectors'
import { create } from 'zustand'

type LearningStore = {
  isActionsPopupVisible: boolean
  setIsActionsPopupVisible: (isVisible: boolean) => void
}

/** Between the study screen's header, which has the button, and its body, which has the menu. */
export const useLearningStore = createSelectors(
  create<LearningStore>(set => ({
    isActionsPopupVisible: false,
    setIsActionsPopupVisible: isActionsPopupVisible => set({ isActionsPopupVisible }),
  })),
)
