import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_IOS } from '@core/Platform/Flags'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import type { MarkedDates } from '@core/Store/Activity/calculateMarkedDates'
import { type CalendarDay, getMonthStart } from '@core/Store/Activity/calendarDays'
import type { ContentState } from '@core/Store/Utils/ContentState'
import { useCallback } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { Month } from './Month'
import { MonthHeader } from './MonthHeader'
import { MonthPages } from './MonthPages'
import { WeekdayNames } from './WeekdayNames'

type Props = {
  today: CalendarDay
  /** The visible month: 0 is the current one. */
  monthsAgo: number
  onMonthsAgoChange: (monthsAgo: number) => void
  markedDates: MarkedDates
  contentState: ContentState
  onTryAgainPress: () => void
}

/** The active days, month by month, up to the current one. */
export function ActivityCalendarView(props: Props) {
  const { today, monthsAgo, onMonthsAgoChange, markedDates, contentState, onTryAgainPress } = props
  const styles = useStyles(createStyles)

  const renderMonth = useCallback(
    (ago: number) => <Month month={getMonthStart(today, -ago)} today={today} markedDates={markedDates} />,
    [today, markedDates],
  )
  const show = (nextMonthsAgo: number) => {
    if (nextMonthsAgo === monthsAgo) return
    HapticFeedback.triggerSelection()
    onMonthsAgoChange(nextMonthsAgo)
  }

  return (
    <View style={styles.frame}>
      <MonthHeader
        month={getMonthStart(today, -monthsAgo)}
        isLoading={contentState.state === 'loading'}
        onEarlierPress={() => show(monthsAgo + 1)}
        onLaterPress={monthsAgo > 0 ? () => show(monthsAgo - 1) : undefined}
      />
      <View>
        <View style={styles.weekdays}>
          <WeekdayNames />
        </View>
        <View style={styles.pages}>
          {IS_IOS ? (
            <MonthPages monthsAgo={monthsAgo} onMonthsAgoChange={show} renderMonth={renderMonth} />
          ) : (
            renderMonth(monthsAgo)
          )}
        </View>
        {contentState.state === 'failed' && (
          <LoadingError error={contentState.error} onTryAgain={onTryAgainPress} style={styles.error} />
        )}
      </View>
    </View>
  )
}
