import { Cell } from '@core/Components/Common/Cell/Cell'
import { ValueColor } from '@core/Components/Common/Cell/ValueColor'
import { Seconds } from '@core/Config/Seconds'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { DateService } from '@core/Services/Dates/DateService'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import {
  getFormattedDuration,
  getFormattedInterval,
  getNextReviewTitle,
  getStatusTitle,
} from './formatMetadata'

const TICK_SECONDS = 10

/** In unix seconds, for countdowns. */
function useCurrentTime(): number {
  const [now, setNow] = useState(() => DateService.getDateUnix())
  useEffect(() => {
    const timer = setInterval(() => setNow(DateService.getDateUnix()), Seconds.calculate(TICK_SECONDS))
    return () => clearInterval(timer)
  }, [])
  return now
}

type Props = { title: string; value: string; isFirst?: boolean }

function StatisticsInfoCell({ title, value, isFirst = false }: Props) {
  const { colors } = useTheme()
  return (
    <>
      {!isFirst && <Separator />}
      <Cell
        accessibilityLabel={`${title.toLowerCase().replace(/\s+/g, '_')}_cell`}
        title={title}
        titleStyle={{ color: colors.text.secondary }}
        value={value}
        valueColor={ValueColor.primary}
        horizontalLayoutMode="none"
      />
    </>
  )
}

const NOTHING = '-'

/** The statistics of the visible card. */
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
