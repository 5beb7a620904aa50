import { Badge } from '@core/DesignSystem/Badge/Badge'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { selectPollingDecks } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StyleProp, ViewStyle } from 'react-native'
import { getNotesProcessingData, type NotesProcessingData } from './getNotesProcessingData'

type Job = NotesProcessingData & { deckState: DeckState; isUnreversing: boolean }

function getNotesProcessingLabel(job: Job): string {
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

/** Shows while the service imports, copies, moves or reverses notes of the deck. */
export function NotesImportBadge({ deck, style }: { deck: Deck; style?: StyleProp<ViewStyle> }) {
  const { system } = useTheme().colors
  const pollingDecks = useAppSelector(selectPollingDecks)
  const data = getNotesProcessingData(deck, pollingDecks)
  if (!data) return null

  const isUnreversing = pollingDecks.some(
    job => job.deckId === deck.id && job.state === DeckState.bulkReversing && job.areAllNotesReversed,
  )
  return (
    <Badge
      type="primary"
      isLoading
      activityIndicatorColor={system.primary}
      label={getNotesProcessingLabel({ ...data, deckState: deck.state, isUnreversing })}
      containerStyle={style}
    />
  )
}
