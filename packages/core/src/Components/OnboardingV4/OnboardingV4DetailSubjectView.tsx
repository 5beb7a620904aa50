import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { V4DetailTopic } from '@core/Models/Onboarding'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useMemo } from 'react'
import { getTopicTitle, SUBJECT_TITLES } from './Answers/answerTitles'
import { getDetailTopicsForSubject } from './Answers/getDetailTopicsForSubject'
import { useOnboardingV4Store } from './Answers/useOnboardingV4Store'
import { OnboardingV4Answers } from './Layout/OnboardingV4Answers'
import { OnboardingV4QuestionLayout } from './Layout/OnboardingV4QuestionLayout'

export function OnboardingV4DetailSubjectView({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  const subject = useOnboardingV4Store.use.subject()
  const setDetailTopic = useOnboardingV4Store.use.setDetailTopic()
  const items = useMemo(() => {
    const topics = subject ? getDetailTopicsForSubject(subject) : []
    return topics.map(key => ({ key, titleKey: getTopicTitle(key) }))
  }, [subject])
  useLogEventOnMount('view_ob_subject_detail')

  const choose = (topic: V4DetailTopic) => {
    setDetailTopic(topic)
    onRequestNextStep()
  }
  return (
    <OnboardingV4QuestionLayout
      title={CoreI18n.t('OnboardingV4_DetailSubject_title')}
      tag={subject && CoreI18n.t(SUBJECT_TITLES[subject])}
    >
      <OnboardingV4Answers items={items} type="check" onSelect={choose} />
    </OnboardingV4QuestionLayout>
  )
}
