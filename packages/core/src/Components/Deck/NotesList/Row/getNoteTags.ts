import { ClozeIcon, ReverseIcon, StudyIcon, TimeIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { LearningState } from '@core/Models/LearningState'
import type { Note } from '@core/Models/Note'
import { formatNextReviewTime } from './formatNextReviewTime'
import type { LabelTagProps } from './LabelTag'

function getStateTag({ learningState, nextReviewAt }: Note, isSpeedLearning: boolean): LabelTagProps[] {
  if (isSpeedLearning && learningState === LearningState.gotIt) {
    return [{ icon: StudyIcon, label: CoreI18n.t('Common_GotIt'), colorToken: 'colors.green' }]
  }
  if (isSpeedLearning && learningState === LearningState.notQuite) {
    return [{ icon: TimeIcon, label: CoreI18n.t('Common_NotQuite'), colorToken: 'colors.orange' }]
  }
  if (nextReviewAt === null) return []
  const label = formatNextReviewTime(nextReviewAt)
  return learningState === LearningState.graduated
    ? [{ icon: StudyIcon, label, colorToken: 'colors.blue' }]
    : [{ icon: TimeIcon, label, colorToken: 'colors.green' }]
}

function getKindTag({ label }: Note): LabelTagProps[] {
  switch (label.type) {
    case 'reversed':
      return [
        {
          icon: ReverseIcon,
          label: CoreI18n.t('DeckNoteCell_ReversedLabel'),
          colorToken: 'text.secondary',
        },
      ]
    case 'cloze':
      return [{ icon: ClozeIcon, label: CoreI18n.t('DeckNoteCell_ClozeLabel'), colorToken: 'text.secondary' }]
    default:
      return []
  }
}

/** The tags in a note's row: its next review or "frozen", and its kind. */
export const getNoteTags = (note: Note, isSpeedLearning: boolean): LabelTagProps[] => [
  ...(note.isFrozen
    ? [
        {
          icon: TimeIcon,
          label: CoreI18n.t('DeckNoteCell_FrozenLabel'),
          colorToken: 'system.error',
        } satisfies LabelTagProps,
      ]
    : getStateTag(note, isSpeedLearning)),
  ...getKindTag(note),
]
