import type { V4DetailTopic, V4Purpose, V4Subject } from '@core/Models/Onboarding'
import type { Personalisation } from '@core/Store/Onboarding/OnboardingActions'
import { createSelectors } from '@core/Store/Utils/createSelectors'
import { createWebPersist } from '@core/Store/Utils/createWebPersist'

type Answers = {
  purpose?: V4Purpose
  subject?: V4Subject
  detailTopic?: V4DetailTopic
  /** The user's own text for a subject that is not in the list. */
  customTopic?: string
  /** A string after a restart of the app. */
  examDate?: Date | string
  isExamDateSkipped: boolean
  notificationsStatus?: 'granted' | 'denied'
  /** The service's texts for the first claim. */
  diff1Screen?: Personalisation['diff1Screen']
  /** When the user goes back, steps appear without an animation. */
  navDirection: 'forward' | 'back'
}

type Setters = {
  [Field in keyof Answers & string as `set${Capitalize<Field>}`]-?: (value: Answers[Field]) => void
}

/** The answers of the onboarding, kept when the app is closed before its end. */
export const useOnboardingV4Store = createSelectors(
  createWebPersist<Answers & Setters>(
    set => ({
      isExamDateSkipped: false,
      navDirection: 'forward',
      setPurpose: purpose => set({ purpose }),
      setSubject: subject => set({ subject }),
      setDetailTopic: detailTopic => set({ detailTopic }),
      setCustomTopic: customTopic => set({ customTopic }),
      setExamDate: examDate => set({ examDate }),
      setIsExamDateSkipped: isExamDateSkipped => set({ isExamDateSkipped }),
      setNotificationsStatus: notificationsStatus => set({ notificationsStatus }),
      setDiff1Screen: diff1Screen => set({ diff1Screen }),
      setNavDirection: navDirection => set({ navDirection }),
    }),
    { name: 'onboarding-v4', excludeKeys: ['navDirection', 'setNavDirection'] },
  ),
)
