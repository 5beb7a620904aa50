import { DifferentiationType, type V4DetailTopic, V4Subject } from '@core/Models/Onboarding'

const { IO, Cloze, TTS } = DifferentiationType

/** Topics that suit pictures or speech. All others suit clozes. */
const TYPES: Partial<Record<V4DetailTopic, DifferentiationType>> = {
  biology: IO,
  microbiology: IO,
  anatomy: IO,
  pharmacology: IO,
  physiology: IO,
  pathology: IO,
  english: TTS,
  german: TTS,
  japanese: TTS,
  spanish: TTS,
  korean: TTS,
  chinese: TTS,
}

/** The card feature that fits the answers best. */
export function getDifferentiationType(
  subject?: V4Subject,
  detailTopic?: V4DetailTopic,
): DifferentiationType {
  if (detailTopic === 'chemistry') return subject === V4Subject.medicalSciences ? IO : Cloze
  return (detailTopic && TYPES[detailTopic]) ?? Cloze
}
