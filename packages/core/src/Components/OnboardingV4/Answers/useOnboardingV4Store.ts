import type { V4DetailTopic, V4Purpose, V4Subject } from '@core/Models/Onboarding'
import type { Personalisation } from '@core/Store/Onboarding/OnboardingActions'
import { createSelectors } from '@core/Store/Utils/createSelectors'
import { createWebPersist } from '@core/Store/Utils/createWebPersist'

type Answers = {
  purpose?: V4Purpose
  subject?: V4Subject
  detailTopic?: V4DetailTopic
  /** The user's own words for a subject that is not in the list. */
  customTopic?: string
  /** A text after a restart. */
  examDate?: Date | string
  isExamDateSkipped: boolean
  notificationsStatus?: 'granted' | 'denied'
  /** What the service sent for the first claim. */
  diff1Screen?: Personalisation['diff1Screen']
  /** Steps that appear on the way back stand still. */
  navDirection: 'forward' | 'back'
}

type Setters = {
  [Field in keyof Answers & string as `set${Capitalize<Field>}`]-?: (value: Answers[Field]) => void
}

/** The answers of a newcomer, kept when the app is closed half-way. */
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
