import { getTitle } from '@core/Components/Learning/answerTitles'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { keyFromValue } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { DateService } from '@core/Services/Dates/DateService'
import type { ReviewHistoryEntry } from '@core/Store/CardMetadata/cardMetadataSchemas'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { View } from 'react-native'
import { getFormattedDuration } from '../formatMetadata'
import { createCellStyles } from './createStyles'
import { getReviewHistoryCellType, type ReviewHistoryCellType } from './reviewHistoryCellType'

/** A row's part of the line that leads to the newest review. */
function DirectionalLine({ type }: { type: Exclude<ReviewHistoryCellType, 'single'> }) {
  const styles = useStylesArgs(createCellStyles, [type])
  return (
    <View style={styles.line}>
      {type === 'head' && (
        <ArrowIcon direction="up" size={14} colorToken="system.onSurfaceDisabled" style={styles.arrow} />
      )}
    </View>
  )
}

type Props = { reviewHistory: ReviewHistoryEntry; index: number; total: number }

/** A review with its grade, in the colour of its answer button, and its date. */
export function ReviewHistoryCell({ reviewHistory, index, total }: Props) {
  const { answer, interval, reviewDurationMs, time } = reviewHistory
  const type = getReviewHistoryCellType(index, total)
  const styles = useStylesArgs(createCellStyles, [type])
  const { learnButtons } = useTheme().colors
  const isSpacedRepetition = useCardMetadataStore(
    ({ deck }) => deck?.algorithmType === AlgorithmType.spacedRepetition,
  )
  const colorKey = keyFromValue(answer) ?? 'good'
  const color = learnButtons.text[colorKey]

  return (
    <View style={styles.row}>
      {type !== 'single' && <DirectionalLine type={type} />}
      <View style={[styles.dot, { backgroundColor: color }]} />
      <View style={[styles.answer, { backgroundColor: learnButtons.bg[colorKey] }]}>
        <Text style={[styles.answerTitle, { color }]}>{getTitle(answer)}</Text>
        {isSpacedRepetition && !!interval && <Text style={[styles.interval, { color }]}>{interval}</Text>}
      </View>
      <View style={styles.details}>
        {!!reviewDurationMs && <Text style={styles.duration}>{getFormattedDuration(reviewDurationMs)}</Text>}
        <Text style={styles.time}>{DateService.getLocalizedDate(time, true)}</Text>
      </View>
    </View>
  )
}
