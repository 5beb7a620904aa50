import { create } from 'zustand'

type State = {
  /** Cards have been kept or thrown away, and nobody has been asked about them yet. */
  shouldShowFeedbackForm: boolean
  setShouldShowFeedbackForm: (shouldShow: boolean) => void
}

export const useAIPromptFeedbackBulletinStore = create<State>(set => ({
  shouldShowFeedbackForm: false,
  setShouldShowFeedbackForm: shouldShowFeedbackForm => set({ shouldShowFeedbackForm }),
}))
