import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ReviewView } from '@core/Components/Library/Reviews/ReviewView'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { useLoadDeckReviews } from '@core/Store/Library/hooks/useLoadDeckReviews'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect } from 'react'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckReview'>

/** One review in full. It is looked for among the deck's, of which the service gives pages. */
export function LibraryDeckReviewScreen({ navigation, route }: Props) {
  const { deckId, reviewId } = route.params
  const { deckReviews, contentState, isLoadingMore, loadMoreDeckReviews, ...rest } =
    useLoadDeckReviews(deckId)
  // Where the next page does not come, the list offers to try again.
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
