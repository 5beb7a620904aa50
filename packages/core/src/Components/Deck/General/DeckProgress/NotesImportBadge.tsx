import { Badge } from '@core/DesignSystem/Badge/Badge'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { Deck } from '@core/Models/Deck'
import { DeckState } from '@core/Models/DeckEnums'
import { selectPollingDecks } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StyleProp, ViewStyle } from 'react-native'
import { getNotesProcessingData } from './getNotesProcessingData'
import { getNotesProcessingLabel } from './getNotesProcessingLabel'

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
