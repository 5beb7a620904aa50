import { WeekdayNames } from '@core/Components/Activity/Calendar/WeekdayNames'
import { Day } from '@core/Components/Activity/Day/Day'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { DateService } from '@core/Services/Dates/DateService'
import type { MarkedDates } from '@core/Store/Activity/calculateMarkedDates'
import { getCalendarDay } from '@core/Store/Activity/calendarDays'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { calculateMarkedDatesByExcludingToday } from './calculateMarkedDatesByExcludingToday'

const MAX_WIDTH = 303

/** The current week. Today's band grows out of yesterday's. */
export function AnimatedStreakWeekView({ markedDates }: { markedDates: MarkedDates }) {
  const [today] = useState(() => getCalendarDay())
  const [week] = useState(() => DateService.getCurrentWeekDates().map(date => getCalendarDay(date)))
  const otherDates = calculateMarkedDatesByExcludingToday(markedDates, today)
  return (
    <View style={styles.week}>
      <WeekdayNames />
      <View style={styles.days}>
        {week.map(day =>
          day === today ? (
            <Day key={day} day={day} isToday status={markedDates[day]} isCelebrated />
          ) : (
            <Day key={day} day={day} isToday={false} status={otherDates[day]} />
          ),
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  week: { width: '100%', maxWidth: MAX_WIDTH, gap: Spacing.Four },
  days: { flexDirection: 'row' },
})
