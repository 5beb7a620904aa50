import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DeckState } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import type { NotesProcessingData } from './getNotesProcessingData'

type Job = NotesProcessingData & { deckState: DeckState; isUnreversing: boolean }

export function getNotesProcessingLabel(job: Job): string {
  const { processedNotesCount: done, totalProcessingNotesCount: total } = job
  switch (job.deckState) {
    case DeckState.bulkReversing:
      return job.isUnreversing
        ? CoreI18n.t('NotesUnreverse_UnreversingNotes_badge_label', {
            notesCount: done,
            totalNotesCount: total,
          })
        : CoreI18n.t('NotesReverse_ReversingNotes_badge_label', {
            reversedNotesCount: done,
            totalReversedNotesCount: total,
          })
    case DeckState.notesMoving:
      return CoreI18n.t('NotesImport_MovingNotes_badge_label', {
        movedNotesCount: done,
        totalMovingNotesCount: total,
      })
    case DeckState.cloning:
    case DeckState.duplicating:
      return IS_WEB
        ? CoreI18n.t('NotesImport_CloningNotes_badge_labelWithCounter', {
            importedNotesCount: done,
            totalImportingNotesCount: total,
          })
        : CoreI18n.t('NotesImport_CloningNotes_badge_label')
    default:
      return IS_WEB
        ? CoreI18n.t('NotesImport_ImportingNotes_badge_labelWithCounter', {
            importedNotesCount: done,
            totalImportingNotesCount: total,
          })
        : CoreI18n.t('NotesImport_ImportingNotes_badge_label')
  }
}
