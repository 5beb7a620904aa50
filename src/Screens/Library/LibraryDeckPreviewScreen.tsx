import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useScreenTitle } from '@app/App/Navigation/useScreenTitle'
import { LibraryCardPreviewBulletin } from '@core/Components/Library/CardPreview/LibraryCardPreviewBulletin'
import { DeckPreview } from '@core/Components/Library/DeckPreview/DeckPreview'
import { EmbedDeckBulletin } from '@core/Components/Library/DeckPreview/EmbedDeckBulletin'
import { SimilarDecks } from '@core/Components/Library/DeckPreview/SimilarDecks'
import { RatingAndReviews } from '@core/Components/Library/Reviews/RatingAndReviews'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import type { DeckId } from '@core/Models/Deck'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { IS_WEB_DESKTOP } from '@core/Platform/Flags'
import { useLogEventOnIsVisible } from '@core/Services/Analytics/hooks/useLogEventOnIsVisible'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { selectLibraryDeck } from '@core/Store/Library/LibrarySelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { useState } from 'react'
import { LibraryDeckScene } from './LibraryDeckScene'
import { useShareButton } from './useShareButton'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckPreview'>

export function LibraryDeckPreviewScreen({ navigation, route }: Props) {
  const { deckId, searchQuery } = route.params
  const shownDeck = useAppSelector(selectLibraryDeck(deckId))
  const userId = useAppSelector(selectUserId)
  const [previewedDeck, setPreviewedDeck] = useState<LibraryDeck>()
  const [isEmbeddingShown, showEmbedding, hideEmbedding] = useBoolean()
  useScreenTitle(shownDeck?.name)
  useShareButton(shownDeck?.sharingLink)
  useLogEventOnIsVisible(shownDeck !== undefined, 'deck_preview', {
    name: shownDeck?.name ?? '',
    category: shownDeck?.category ?? undefined,
  })

  const openOwnDeck = (id: DeckId) => navigation.navigate('DeckInfo', { deckId: id })
  return (
    <LibraryDeckScene deckId={deckId} onLeave={navigation.goBack}>
      {deck => (
        <>
          <DeckPreview
            key={deck.id}
            deck={deck}
            searchQuery={searchQuery}
            reviews={
              <RatingAndReviews
                deck={deck}
                onRatingPress={
                  deck.author.id === userId
                    ? undefined
                    : star => navigation.navigate('LibraryDeckFeedback', { deckId, star })
                }
                onSeeAllReviewsPress={() => navigation.navigate('LibraryDeckRatingsAndReviews', { deckId })}
                onRequestOpenFullReview={({ id }) =>
                  navigation.navigate('LibraryDeckReview', { deckId, reviewId: id })
                }
              />
            }
            onRequestOpenDeck={openOwnDeck}
            onRequestOpenAuthorProfile={() =>
              navigation.push('PublicProfile', { username: deck.author.username })
            }
            onWebEmbedPress={IS_WEB_DESKTOP ? showEmbedding : undefined}
            onSeeAllCardsPress={() => navigation.navigate('LibraryDeckNotes', { deckId })}
          >
            <SimilarDecks
              deckId={deckId}
              onDeckPress={({ id, slug }) => navigation.push('LibraryDeckPreview', { deckId: id, slug })}
              onCardPreviewPress={setPreviewedDeck}
            />
          </DeckPreview>
          {IS_WEB_DESKTOP && (
            <EmbedDeckBulletin deck={deck} isVisible={isEmbeddingShown} onClose={hideEmbedding} />
          )}
          <LibraryCardPreviewBulletin
            deck={previewedDeck}
            onClose={() => setPreviewedDeck(undefined)}
            onRequestOpenDeck={openOwnDeck}
          />
        </>
      )}
    </LibraryDeckScene>
  )
}
