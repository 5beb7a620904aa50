import { CoreI18n } from '@core/Localisation/CoreI18n'
import { V4Purpose } from '@core/Models/Onboarding'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { PURPOSE_TITLES } from './Answers/answerTitles'
import { useOnboardingV4Store } from './Answers/useOnboardingV4Store'
import {
  EntranceExamIcon,
  GeneralLearningIcon,
  LanguageProficiencyIcon,
  MidtermsFinalsIcon,
  ProfessionalCertIcon,
} from './Icons/OnboardingV4Icons'
import { OnboardingV4Answers } from './Layout/OnboardingV4Answers'
import { OnboardingV4QuestionLayout } from './Layout/OnboardingV4QuestionLayout'

const ICONS = {
  [V4Purpose.entranceExam]: EntranceExamIcon,
  [V4Purpose.midtermsFinals]: MidtermsFinalsIcon,
  [V4Purpose.languageProficiency]: LanguageProficiencyIcon,
  [V4Purpose.professionalCert]: ProfessionalCertIcon,
  [V4Purpose.generalLearning]: GeneralLearningIcon,
}
const ITEMS = Object.values(V4Purpose).map(key => ({
  key,
  titleKey: PURPOSE_TITLES[key],
  icon: ICONS[key],
}))

type Props = { onRequestNextStep: (purpose: V4Purpose) => void }

export function OnboardingV4PurposeView({ onRequestNextStep }: Props) {
  const setPurpose = useOnboardingV4Store.use.setPurpose()
  useLogEventOnMount('view_ob_goal_screen')

  const choose = (purpose: V4Purpose) => {
    setPurpose(purpose)
    onRequestNextStep(purpose)
  }
  return (
    <OnboardingV4QuestionLayout title={CoreI18n.t('OnboardingV4_Purpose_title')}>
      <OnboardingV4Answers items={ITEMS} onSelect={choose} />
    </OnboardingV4QuestionLayout>
  )
}
