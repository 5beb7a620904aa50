import { LogError } from '@core/Services/CrashReporting/Log'
import { create } from 'zustand'
import { type AppRatingTriggerMeta, takePendingAppRatingTrigger } from './learnCompletion'

type Question = { trigger?: AppRatingTriggerMeta; step: 'sentiment' | 'feedback' }

/** The question that stands on the screen, if any. */
export const useAppRatingStore = create<Question>(() => ({ step: 'sentiment' }))

/** Milliseconds. The end of a session is looked at first. */
const DELAY = 800

async function ask() {
  const trigger = await takePendingAppRatingTrigger()
  if (trigger) setTimeout(() => useAppRatingStore.setState({ trigger, step: 'sentiment' }), DELAY)
}

/** Asks how the app is liked, when the last session has made that due. */
export const askForAppRating = () => {
  ask().catch(LogError)
}
