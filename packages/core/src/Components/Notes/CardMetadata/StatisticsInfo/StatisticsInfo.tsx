import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { DateService } from '@core/Services/Dates/DateService'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { View } from 'react-native'
import {
  getFormattedDuration,
  getFormattedInterval,
  getNextReviewTitle,
  getStatusTitle,
} from '../formatMetadata'
import { StatisticsInfoCell } from './StatisticsInfoCell'
import { useCurrentTime } from './useCurrentTime'

const NOTHING = '-'

/** What is known of the card in view. */
export function StatisticsInfo() {
  const metadata = useCardMetadataStore(state => state.getActiveCardMetadata())
  const isFrozen = useCardMetadataStore(({ note }) => note?.isFrozen ?? false)
  const isSpacedRepetition = useCardMetadataStore(
    ({ deck }) => deck?.algorithmType === AlgorithmType.spacedRepetition,
  )
  const now = useCurrentTime()
  if (!metadata) return null

  const { createdAt, nextReviewAt, learningState, interval, reviewCount, avgReviewTime, easeFactor } =
    metadata
  return (
    <View>
      <StatisticsInfoCell
        isFirst
        title={CoreI18n.t('CardMetadata_StatisticsInfo_Created')}
        value={DateService.getLocalizedDate(createdAt)}
      />
      {isSpacedRepetition && (
        <StatisticsInfoCell
          title={CoreI18n.t('CardMetadata_StatisticsInfo_NextReview')}
          value={getNextReviewTitle(nextReviewAt, now)}
        />
      )}
      <StatisticsInfoCell
        title={CoreI18n.t('CardMetadata_StatisticsInfo_Status')}
        value={getStatusTitle(learningState, isFrozen)}
      />
      {isSpacedRepetition && (
        <StatisticsInfoCell
          title={CoreI18n.t('CardMetadata_StatisticsInfo_Interval')}
          value={interval ? getFormattedInterval(interval) : NOTHING}
        />
      )}
      <StatisticsInfoCell
        title={CoreI18n.t('CardMetadata_StatisticsInfo_NumberOfReviews')}
        value={String(reviewCount)}
      />
      <StatisticsInfoCell
        title={CoreI18n.t('CardMetadata_StatisticsInfo_AvgReviewTime')}
        value={avgReviewTime ? getFormattedDuration(avgReviewTime) : NOTHING}
      />
      {isSpacedRepetition && (
        <StatisticsInfoCell
          title={CoreI18n.t('CardMetadata_StatisticsInfo_Ease')}
          value={easeFactor ? `${easeFactor}%` : NOTHING}
        />
      )}
    </View>
  )
}
