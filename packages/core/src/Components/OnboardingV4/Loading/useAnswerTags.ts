import { CoreI18n } from '@core/Localisation/CoreI18n'
import { V4Subject } from '@core/Models/Onboarding'
import { getTopicTitle, PURPOSE_TITLES, SUBJECT_TITLES } from '../Answers/answerTitles'
import { useOnboardingV4Store } from '../Answers/useOnboardingV4Store'

/** The user's answers so far. */
export function useAnswerTags(): string[] {
  const purpose = useOnboardingV4Store.use.purpose()
  const subject = useOnboardingV4Store.use.subject()
  const detailTopic = useOnboardingV4Store.use.detailTopic()
  const titleKeys = [
    purpose && PURPOSE_TITLES[purpose],
    subject && SUBJECT_TITLES[subject],
    // A typed subject has no topics, so a stored topic belongs to an earlier subject.
    subject !== V4Subject.others && detailTopic && getTopicTitle(detailTopic),
  ]
  return titleKeys.flatMap(key => (key ? CoreI18n.t(key) : []))
}
