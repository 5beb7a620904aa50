import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { DateService } from '@core/Services/Dates/DateService'
import type { MarkedDates } from '@core/Store/Activity/calculateMarkedDates'
import { type CalendarDay, getMonthStart } from '@core/Store/Activity/calendarDays'
import { memo } from 'react'
import { View } from 'react-native'
import { Day } from '../Day/Day'
import { createStyles } from './createStyles'
import { getMonthWeeks } from './getMonthWeeks'

type Props = {
  /** Any day of the shown month. */
  month: CalendarDay
  today: CalendarDay
  markedDates: MarkedDates
}

export const Month = memo(({ month, today, markedDates }: Props) => {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.month}>
      {getMonthWeeks(month, DateService.getFirstDayOfWeek()).map(week => (
        <View key={week[0]} style={styles.week}>
          {week.map(day =>
            getMonthStart(day) === getMonthStart(month) ? (
              <Day key={day} day={day} isToday={day === today} status={markedDates[day]} />
            ) : (
              <View key={day} style={styles.emptyDay} />
            ),
          )}
        </View>
      ))}
    </View>
  )
})
