import type { DeckId } from '@core/Models/Deck'
import { selectDeck } from '@core/Store/Decks/DecksSelectors'
import { useGetDeckDownloadStatus } from '@core/Store/Offline/hooks/useGetDeckDownloadStatus'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { memo } from 'react'
import { View } from 'react-native'
import { DeckDownloadIndicatorIcon, type DeckDownloadIndicatorIconProps } from './DeckDownloadIndicatorIcon'

type Props = Omit<DeckDownloadIndicatorIconProps, 'status'> & { deckId: DeckId }

/** Shown for decks with offline study. */
export const DeckDownloadIndicator = memo(function DeckDownloadIndicator({ deckId, ...props }: Props) {
  const deck = useAppSelector(selectDeck(deckId))
  const status = useGetDeckDownloadStatus(deckId)
  if (!deck?.totalCardsCount) return null
  return (
    <View testID={`deck_download_${status?.state ?? 'notStarted'}`}>
      <DeckDownloadIndicatorIcon status={status} {...props} />
    </View>
  )
})
