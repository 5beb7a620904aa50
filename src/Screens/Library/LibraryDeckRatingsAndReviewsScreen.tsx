import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { RatingsAndReviewsView } from '@core/Components/Library/Reviews/RatingsAndReviewsView'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { LibraryDeckScene } from './LibraryDeckScene'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDeckRatingsAndReviews'>

export function LibraryDeckRatingsAndReviewsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const userId = useAppSelector(selectUserId)
  return (
    <LibraryDeckScene deckId={deckId} onLeave={navigation.goBack}>
      {deck => (
        <RatingsAndReviewsView
          deck={deck}
          onRequestMorePress={({ id }) => navigation.navigate('LibraryDeckReview', { deckId, reviewId: id })}
          onRequestTapToRate={
            deck.author.id === userId
              ? undefined
              : star => navigation.navigate('LibraryDeckFeedback', { deckId, star })
          }
        />
      )}
    </LibraryDeckScene>
  )
}
