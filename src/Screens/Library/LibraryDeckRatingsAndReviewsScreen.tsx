import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { RatingsAndReviewsView } from '@core/Components/Library/Reviews/RatingsAndReviewsView'
import type { StackScreenProps } from '@react-navigation/stack'
import { LibraryDeckScene } from './LibraryDeckScene'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckRatingsAndReviews'>

export function LibraryDeckRatingsAndReviewsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  return (
    <LibraryDeckScene deckId={deckId} onLeave={navigation.goBack}>
      {deck => (
        <RatingsAndReviewsView
          deck={deck}
          onRequestMorePress={({ id }) => navigation.navigate('LibraryDeckReview', { deckId, reviewId: id })}
          onRequestTapToRate={star => navigation.navigate('LibraryDeckFeedback', { deckId, star })}
        />
      )}
    </LibraryDeckScene>
  )
}
