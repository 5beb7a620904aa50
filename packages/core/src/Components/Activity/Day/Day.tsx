import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import type { DayStreakStatus } from '@core/Store/Activity/calculateMarkedDates'
import type { CalendarDay } from '@core/Store/Activity/calendarDays'
import { memo } from 'react'
import { View } from 'react-native'
import { FreezeIndicatorView } from '../FreezeIndicatorView/FreezeIndicatorView'
import { createStyles, motions } from './createStyles'

type Props = {
  day: CalendarDay
  isToday: boolean
  /** Of a day that counts for the streak. */
  status?: DayStreakStatus
  /** The day's marks appear by themselves, a moment after the day. */
  isCelebrated?: boolean
}

const getStatusName = ({ type }: DayStreakStatus) =>
  type === 'streak'
    ? CoreI18n.t('ActivityMetricsView_ActiveDays', { value: 1 })
    : CoreI18n.t('FreezesIndicatorButton_Title', { count: 1 })

/** A day in a row of seven. */
export const Day = memo(({ day, isToday, status, isCelebrated = false }: Props) => {
  const styles = useStyles(createStyles)
  const isMoving = !useReducedMotion() && isCelebrated
  const isGrowing = isMoving && status?.position !== 'single'
  const date = Number(day.slice(-2))
  return (
    <View
      // Rings and snowflakes are for eyes alone.
      {...(status && { role: 'img', 'aria-label': `${date}, ${getStatusName(status)}` })}
      style={[styles.cell, isGrowing && styles.growingCell]}
    >
      {status && !isGrowing && <View style={[styles.band, styles[status.position]]} />}
      {status && isGrowing && (
        <View style={[styles.band, styles.growingBand]}>
          <MotionView style={[styles.bandFill, motions.growIn]} />
        </View>
      )}
      {status?.type === 'streak' && (
        <MotionView style={[styles.mark, styles.circle, isMoving && motions.popIn]} />
      )}
      {status?.type === 'freeze' && <FreezeIndicatorView type="filled" size="medium" style={styles.mark} />}
      {isToday && <View style={styles.today} />}
      <Text style={styles.number}>{date}</Text>
    </View>
  )
})
