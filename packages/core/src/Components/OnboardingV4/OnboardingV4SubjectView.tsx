import { InputBulletin } from '@core/Components/Common/InputBulletin/InputBulletin'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { V4Subject } from '@core/Models/Onboarding'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { type ComponentRef, useRef } from 'react'
import { SUBJECT_TITLES } from './Answers/answerTitles'
import { useOnboardingV4Store } from './Answers/useOnboardingV4Store'
import {
  GeneralLearningIcon,
  LanguageProficiencyIcon,
  MedicalSciencesIcon,
  NaturalSciencesIcon,
} from './Icons/OnboardingV4Icons'
import { OnboardingV4Answers } from './Layout/OnboardingV4Answers'
import { OnboardingV4QuestionLayout } from './Layout/OnboardingV4QuestionLayout'

const ICONS = {
  [V4Subject.medicalSciences]: MedicalSciencesIcon,
  [V4Subject.naturalSciences]: NaturalSciencesIcon,
  [V4Subject.languages]: LanguageProficiencyIcon,
  [V4Subject.others]: GeneralLearningIcon,
}
const ITEMS = Object.values(V4Subject).map(key => ({
  key,
  titleKey: SUBJECT_TITLES[key],
  icon: ICONS[key],
}))

type Props = {
  onRequestNextStep: (subject: V4Subject) => void
  /** Called after the user typed a subject, which has no topics to choose from. */
  onRequestNextStepForOthers: () => void
}

export function OnboardingV4SubjectView({ onRequestNextStep, onRequestNextStepForOthers }: Props) {
  const setSubject = useOnboardingV4Store.use.setSubject()
  const setCustomTopic = useOnboardingV4Store.use.setCustomTopic()
  const bulletin = useRef<ComponentRef<typeof InputBulletin>>(null)
  useLogEventOnMount('view_ob_subject')

  const choose = (subject: V4Subject) => {
    setSubject(subject)
    if (subject === V4Subject.others) bulletin.current?.show()
    else onRequestNextStep(subject)
  }
  const saveCustomTopic = (text: string) => {
    bulletin.current?.hide()
    setCustomTopic(text)
    onRequestNextStepForOthers()
  }

  return (
    <>
      <OnboardingV4QuestionLayout title={CoreI18n.t('OnboardingV4_Subject_title')}>
        <OnboardingV4Answers items={ITEMS} onSelect={choose} />
      </OnboardingV4QuestionLayout>
      <InputBulletin
        ref={bulletin}
        forceThemeID={ThemeID.light}
        title={CoreI18n.t('OnboardingV4_Subject_inputTitle')}
        placeholder={CoreI18n.t('OnboardingV4_Subject_placeholder')}
        onSave={saveCustomTopic}
      />
    </>
  )
}
