import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ReviewView } from '@core/Components/Library/Reviews/ReviewView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLoadDeckReviews } from '@core/Store/Library/hooks/useLoadDeckReviews'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect } from 'react'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckReview'>

/** A complete review. The service has no request for a single one, so the deck's pages are searched. */
export function LibraryDeckReviewScreen({ navigation, route }: Props) {
  const { deckId, reviewId } = route.params
  const { deckReviews, contentState, isLoadingMore, loadMoreDeckReviews, ...rest } =
    useLoadDeckReviews(deckId)
  // If the next page fails to load, the list offers to retry.
  const canLoadMore = rest.hasMore && !rest.hasFailedToLoadMore
  const review = deckReviews.find(({ id }) => id === reviewId)
  const isMissing = !review && contentState.state !== 'loading'

  useEffect(() => {
    if (!isMissing || isLoadingMore) return
    if (canLoadMore) loadMoreDeckReviews()
    else navigation.replace('LibraryDeckRatingsAndReviews', { deckId })
  }, [isMissing, isLoadingMore, canLoadMore, loadMoreDeckReviews, navigation, deckId])

  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {review ? (
        <ReviewView
          review={review}
          onRequestAuthorProfile={() =>
            navigation.push('PublicProfile', { username: review.author.username })
          }
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
