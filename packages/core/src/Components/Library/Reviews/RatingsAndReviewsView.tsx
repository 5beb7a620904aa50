import { AdvancedFlatList } from '@core/Components/Common/AdvancedFlatList/AdvancedFlatList'
import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeck, LibraryDeckReview } from '@core/Models/LibraryDeck'
import { useLoadDeckRating } from '@core/Store/Library/hooks/useLoadDeckRating'
import { useLoadDeckReviews } from '@core/Store/Library/hooks/useLoadDeckReviews'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { getRatingVersion } from './getRatingVersion'
import { RatingBreakdown } from './RatingBreakdown'
import { ReviewCell } from './ReviewCell'

type Props = {
  deck: LibraryDeck
  onRequestMorePress: (review: LibraryDeckReview) => void
  onRequestTapToRate: (star: number) => void
}

/** Everything that people say of a deck. */
export function RatingsAndReviewsView({ deck, onRequestMorePress, onRequestTapToRate }: Props) {
  const styles = useStyles(createStyles)
  const version = getRatingVersion(deck)
  const { deckRating, reloadDeckRating } = useLoadDeckRating(deck.id, version)
  const { deckReviews, contentState, reload, isLoadingMore, loadMoreDeckReviews } = useLoadDeckReviews(
    deck.id,
    version,
  )
  return (
    <AdvancedFlatList
      data={deckReviews}
      contentState={contentState}
      isLoadingMore={isLoadingMore}
      contentContainerStyle={styles.content}
      shouldRenderHeaderWhenFailed={false}
      ListHeaderComponent={
        <View style={styles.header}>
          <RatingBreakdown deckRating={deckRating} />
          <StarsRating withLabel hasGapBetweenStars size={32} onPress={onRequestTapToRate} />
        </View>
      }
      renderItem={({ item }) => (
        <View style={styles.row}>
          <ReviewCell review={item} onPress={onRequestMorePress} />
        </View>
      )}
      onEndReached={loadMoreDeckReviews}
      onTryAgain={() => {
        reloadDeckRating()
        reload()
      }}
    />
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    content: { paddingVertical: Spacing.Four },
    header: { ...createColumnStyle(context), gap: Spacing.Five, paddingBottom: Spacing.Six },
    row: { ...createColumnStyle(context), paddingBottom: Spacing.Two },
  })
