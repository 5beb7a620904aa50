import { type Infer, nullable, number, string, type } from 'superstruct'
import type { ValueOf } from './enumOf'

export const V4Purpose = {
  entranceExam: 'entrance_exam',
  midtermsFinals: 'midterms_finals',
  languageProficiency: 'language_proficiency',
  professionalCert: 'professional_cert',
  generalLearning: 'general_learning',
} as const
export type V4Purpose = ValueOf<typeof V4Purpose>

export const V4Subject = {
  medicalSciences: 'medical_sciences',
  naturalSciences: 'natural_sciences',
  languages: 'languages',
  others: 'others',
} as const
export type V4Subject = ValueOf<typeof V4Subject>

export const V4DetailTopic = {
  biology: 'biology',
  microbiology: 'microbiology',
  chemistry: 'chemistry',
  anatomy: 'anatomy',
  pharmacology: 'pharmacology',
  physiology: 'physiology',
  pathology: 'pathology',
  mathematics: 'mathematics',
  physics: 'physics',
  english: 'english',
  german: 'german',
  japanese: 'japanese',
  spanish: 'spanish',
  korean: 'korean',
  chinese: 'chinese',
  other: 'other',
} as const
export type V4DetailTopic = ValueOf<typeof V4DetailTopic>

/** The card feature that the onboarding presents: masks on a picture, clozes or speech. */
export const DifferentiationType = { IO: 'io', Cloze: 'cloze', TTS: 'tts' } as const
export type DifferentiationType = ValueOf<typeof DifferentiationType>

export const PersonalizedDeckSchema = type({
  id: string(),
  title: string(),
  description: nullable(string()),
  cardsCount: number(),
})
export type PersonalizedDeck = Infer<typeof PersonalizedDeckSchema>
