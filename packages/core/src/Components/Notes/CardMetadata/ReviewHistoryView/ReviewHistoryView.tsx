import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { FlatList } from '@core/DesignSystem/ScrollView/FlatList'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReviewHistoryEntry } from '@core/Store/CardMetadata/cardMetadataSchemas'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { View } from 'react-native'
import { NoteCardsPreview } from '../NoteCardsPreview'
import { StatisticsInfo } from '../StatisticsInfo'
import { createStyles } from './createStyles'
import { ReviewHistoryCell } from './ReviewHistoryCell'

const NO_REVIEWS: ReviewHistoryEntry[] = []
const END_REACHED_THRESHOLD = 0.2

/** The visible card with its statistics and its reviews, newest first. */
export function ReviewHistoryView() {
  const styles = useStyles(createStyles)
  const isTablet = useIsTablet()
  const reviews = useCardMetadataStore.use.reviewHistory() ?? NO_REVIEWS
  const isLoading = useCardMetadataStore.use.isLoadingReviewHistory()
  const loadMore = useCardMetadataStore.use.loadMoreReviewHistory()

  return (
    <>
      {isTablet && <NoteCardsPreview />}
      <TabletWrapper>
        <FlatList
          data={reviews}
          keyExtractor={({ id }, index) => `${id} ${index}`}
          renderItem={({ item, index }) => (
            <ReviewHistoryCell reviewHistory={item} index={index} total={reviews.length} />
          )}
          ListHeaderComponent={
            <>
              {!isTablet && <NoteCardsPreview />}
              <View style={styles.statistics}>
                <StatisticsInfo />
                {reviews.length > 0 && (
                  <Text role="heading" style={styles.title}>
                    {CoreI18n.t('CardMetadata_ReviewHistory_Title')}
                  </Text>
                )}
              </View>
            </>
          }
          ListFooterComponent={isLoading ? <ActivityIndicator /> : null}
          contentContainerStyle={styles.content}
          onEndReachedThreshold={END_REACHED_THRESHOLD}
          onEndReached={loadMore}
        />
      </TabletWrapper>
    </>
  )
}
