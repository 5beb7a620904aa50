import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck, LibraryDeckReview } from '@core/Models/LibraryDeck'
import { publishStructuredData } from '@core/Platform/StructuredData'
import { useLoadDeckRating } from '@core/Store/Library/hooks/useLoadDeckRating'
import { REVIEWS_PER_PAGE, useLoadDeckReviews } from '@core/Store/Library/hooks/useLoadDeckReviews'
import { mergeContentStates } from '@core/Store/Utils/mergeContentStates'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { HorizontalList } from '../Common/HorizontalList'
import { createReviewsData } from './createReviewsData'
import { RatingBreakdown } from './RatingBreakdown'
import { ReviewCell } from './ReviewCell'

type Props = {
  deck: LibraryDeck
  /** Not given to authors, who cannot rate their own decks. */
  onRatingPress?: (star: number) => void
  onSeeAllReviewsPress: () => void
  onRequestOpenFullReview: (review: LibraryDeckReview) => void
}

/** The ratings and reviews of a deck, with the stars to add one. */
export function RatingAndReviews({ deck, onRatingPress, onSeeAllReviewsPress, ...props }: Props) {
  const { deckRating, ratingContentState, reloadDeckRating } = useLoadDeckRating(deck.id)
  const { deckReviews, contentState, reload: reloadDeckReviews } = useLoadDeckReviews(deck.id)
  useEffect(() => {
    const data = createReviewsData(deck, deckRating, deckReviews)
    return data && publishStructuredData(data)
  }, [deck, deckRating, deckReviews])

  const { state, error } = mergeContentStates([ratingContentState, contentState])
  if (state === 'loading') return <CenteredActivityIndicator />
  if (state === 'failed') {
    const reload = () => {
      reloadDeckRating()
      reloadDeckReviews()
    }
    return <LoadingError error={error} onTryAgain={reload} />
  }

  const hasMore = deckReviews.length >= REVIEWS_PER_PAGE
  return (
    <HorizontalList
      hasLongText
      label={CoreI18n.t('Deck_ratings_and_reviews')}
      data={deckReviews}
      onMorePress={hasMore ? onSeeAllReviewsPress : undefined}
      renderItem={review => <ReviewCell review={review} onPress={props.onRequestOpenFullReview} />}
    >
      <View style={styles.summary}>
        <RatingBreakdown deckRating={deckRating} />
        {onRatingPress && <StarsRating withLabel hasGapBetweenStars size={32} onPress={onRatingPress} />}
      </View>
    </HorizontalList>
  )
}

const styles = StyleSheet.create({ summary: { gap: Spacing.Five, paddingBottom: Spacing.Two } })
