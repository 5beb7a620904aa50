import { create } from 'zustand'

type State = {
  /** True after the user has saved or discarded cards, until the form is closed. */
  shouldShowFeedbackForm: boolean
  setShouldShowFeedbackForm: (shouldShow: boolean) => void
}

export const useAIPromptFeedbackBulletinStore = create<State>(set => ({
  shouldShowFeedbackForm: false,
  setShouldShowFeedbackForm: shouldShowFeedbackForm => set({ shouldShowFeedbackForm }),
}))
