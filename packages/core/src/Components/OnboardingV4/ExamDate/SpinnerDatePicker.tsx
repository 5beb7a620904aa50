import { WheelPicker } from '@core/Components/Common/WheelPicker/WheelPicker'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles, ROW_HEIGHT } from './createStyles'
import { getDateOrder, getDateWheels, turnDateWheel } from './dateWheels'

const MONTHS: readonly CorePlainKey[] = [
  'OnboardingV4_Month_jan',
  'OnboardingV4_Month_feb',
  'OnboardingV4_Month_mar',
  'OnboardingV4_Month_apr',
  'OnboardingV4_Month_may',
  'OnboardingV4_Month_jun',
  'OnboardingV4_Month_jul',
  'OnboardingV4_Month_aug',
  'OnboardingV4_Month_sep',
  'OnboardingV4_Month_oct',
  'OnboardingV4_Month_nov',
  'OnboardingV4_Month_dec',
]

type Props = { date: Date; onDateChange: (date: Date) => void }

/** Three wheels for a date from today on. */
export function SpinnerDatePicker({ date, onDateChange }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const [today] = useState(() => new Date())
  const { years, months, days } = useMemo(() => getDateWheels(today, date), [today, date])
  const monthTitles = useMemo(
    () => months.flatMap(month => (MONTHS[month] ? CoreI18n.t(MONTHS[month]) : [])),
    [months],
  )
  const dayTitles = useMemo(() => days.map(String), [days])
  const yearTitles = useMemo(() => years.map(String), [years])

  const turn = (change: Parameters<typeof turnDateWheel>[2]) =>
    onDateChange(turnDateWheel(today, date, change))
  const wheel = { itemHeight: ROW_HEIGHT, itemTextStyle: styles.wheelText, hapticOnScroll: true }

  const wheels = {
    year: (
      <WheelPicker
        {...wheel}
        key="year"
        name={CoreI18n.t('Spoken_Year')}
        options={yearTitles}
        selectedIndex={years.indexOf(date.getFullYear())}
        onChange={index => turn({ year: years[index] })}
        containerStyle={styles.wideWheel}
      />
    ),
    month: (
      <WheelPicker
        {...wheel}
        key="month"
        name={CoreI18n.t('Spoken_Month')}
        options={monthTitles}
        selectedIndex={months.indexOf(date.getMonth())}
        onChange={index => turn({ month: months[index] })}
        containerStyle={styles.wideWheel}
      />
    ),
    day: (
      <WheelPicker
        {...wheel}
        key="day"
        name={CoreI18n.t('Spoken_Day')}
        options={dayTitles}
        selectedIndex={days.indexOf(date.getDate())}
        onChange={index => turn({ day: days[index] })}
        width={60}
      />
    ),
  }

  return (
    <View style={styles.picker}>
      <View style={styles.selection} />
      {getDateOrder(CoreI18n.getLocale()).map(part => wheels[part])}
    </View>
  )
}
