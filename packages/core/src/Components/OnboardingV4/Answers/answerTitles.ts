import type { CorePlainKey } from '@core/Localisation/CoreI18n'
import type { V4DetailTopic, V4Purpose, V4Subject } from '@core/Models/Onboarding'

/** The titles of the answers, in the order of the list. */
export const PURPOSE_TITLES: Record<V4Purpose, CorePlainKey> = {
  entrance_exam: 'OnboardingV4_Purpose_entranceExam',
  midterms_finals: 'OnboardingV4_Purpose_midtermsFinals',
  language_proficiency: 'OnboardingV4_Purpose_languageProficiency',
  professional_cert: 'OnboardingV4_Purpose_professionalCert',
  general_learning: 'OnboardingV4_Purpose_generalLearning',
}

export const SUBJECT_TITLES: Record<V4Subject, CorePlainKey> = {
  medical_sciences: 'OnboardingV4_Subject_medicalSciences',
  natural_sciences: 'OnboardingV4_Subject_naturalSciences',
  languages: 'OnboardingV4_Subject_languages',
  others: 'OnboardingV4_Subject_others',
}

export const getTopicTitle = (topic: V4DetailTopic): CorePlainKey => `OnboardingV4_DetailTopic_${topic}`
