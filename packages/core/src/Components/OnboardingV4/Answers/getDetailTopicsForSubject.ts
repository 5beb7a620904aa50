import { type V4DetailTopic, V4Subject } from '@core/Models/Onboarding'

const TOPICS: Record<V4Subject, readonly V4DetailTopic[]> = {
  [V4Subject.medicalSciences]: [
    'biology',
    'microbiology',
    'chemistry',
    'anatomy',
    'pharmacology',
    'physiology',
    'pathology',
    'other',
  ],
  [V4Subject.naturalSciences]: ['biology', 'mathematics', 'chemistry', 'physics', 'other'],
  [V4Subject.languages]: ['english', 'german', 'japanese', 'spanish', 'korean', 'chinese', 'other'],
  [V4Subject.others]: [],
}

/** In the order of the list. */
export const getDetailTopicsForSubject = (subject: V4Subject) => TOPICS[subject]
