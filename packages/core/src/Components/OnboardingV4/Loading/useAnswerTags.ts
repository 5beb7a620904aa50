import { CoreI18n } from '@core/Localisation/CoreI18n'
import { V4Subject } from '@core/Models/Onboarding'
import { getTopicTitle, PURPOSE_TITLES, SUBJECT_TITLES } from '../Answers/answerTitles'
import { useOnboardingV4Store } from '../Answers/useOnboardingV4Store'

/** What the user has said about themselves, as far as they were asked. */
export function useAnswerTags(): string[] {
  const purpose = useOnboardingV4Store.use.purpose()
  const subject = useOnboardingV4Store.use.subject()
  const detailTopic = useOnboardingV4Store.use.detailTopic()
  const titleKeys = [
    purpose && PURPOSE_TITLES[purpose],
    subject && SUBJECT_TITLES[subject],
    // A typed subject has no topics to choose from, so a stored topic belongs to a subject that was chosen before.
    subject !== V4Subject.others && detailTopic && getTopicTitle(detailTopic),
  ]
  return titleKeys.flatMap(key => (key ? CoreI18n.t(key) : []))
}
