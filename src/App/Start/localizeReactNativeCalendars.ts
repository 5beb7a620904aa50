import { CoreI18n } from '@core/Localisation/CoreI18n'
import { LogError } from '@core/Services/CrashReporting/Log'

const getMonths = () => [
  CoreI18n.t('Calendar_Month_January'),
  CoreI18n.t('Calendar_Month_February'),
  CoreI18n.t('Calendar_Month_March'),
  CoreI18n.t('Calendar_Month_April'),
  CoreI18n.t('Calendar_Month_May'),
  CoreI18n.t('Calendar_Month_June'),
  CoreI18n.t('Calendar_Month_July'),
  CoreI18n.t('Calendar_Month_August'),
  CoreI18n.t('Calendar_Month_September'),
  CoreI18n.t('Calendar_Month_October'),
  CoreI18n.t('Calendar_Month_November'),
  CoreI18n.t('Calendar_Month_December'),
]

const getShortMonths = () => [
  CoreI18n.t('Calendar_MonthShort_January'),
  CoreI18n.t('Calendar_MonthShort_February'),
  CoreI18n.t('Calendar_MonthShort_March'),
  CoreI18n.t('Calendar_MonthShort_April'),
  CoreI18n.t('Calendar_MonthShort_May'),
  CoreI18n.t('Calendar_MonthShort_June'),
  CoreI18n.t('Calendar_MonthShort_July'),
  CoreI18n.t('Calendar_MonthShort_August'),
  CoreI18n.t('Calendar_MonthShort_September'),
  CoreI18n.t('Calendar_MonthShort_October'),
  CoreI18n.t('Calendar_MonthShort_November'),
  CoreI18n.t('Calendar_MonthShort_December'),
]

const getWeekdays = () => [
  CoreI18n.t('Calendar_Weekday_Sunday'),
  CoreI18n.t('Calendar_Weekday_Monday'),
  CoreI18n.t('Calendar_Weekday_Tuesday'),
  CoreI18n.t('Calendar_Weekday_Wednesday'),
  CoreI18n.t('Calendar_Weekday_Thursday'),
  CoreI18n.t('Calendar_Weekday_Friday'),
  CoreI18n.t('Calendar_Weekday_Saturday'),
]

const getShortWeekdays = () => [
  CoreI18n.t('Calendar_WeekdayShort_Sunday'),
  CoreI18n.t('Calendar_WeekdayShort_Monday'),
  CoreI18n.t('Calendar_WeekdayShort_Tuesday'),
  CoreI18n.t('Calendar_WeekdayShort_Wednesday'),
  CoreI18n.t('Calendar_WeekdayShort_Thursday'),
  CoreI18n.t('Calendar_WeekdayShort_Friday'),
  CoreI18n.t('Calendar_WeekdayShort_Saturday'),
]

/** The month calendar speaks English by itself, on every device. */
export async function localizeReactNativeCalendars() {
  try {
    const { LocaleConfig } = await import('react-native-calendars')
    const locales = LocaleConfig.locales
    locales[''] = {
      ...locales[''],
      monthNames: getMonths(),
      monthNamesShort: getShortMonths(),
      dayNames: getWeekdays(),
      dayNamesShort: getShortWeekdays(),
    }
  } catch (error) {
    LogError(error, { prefix: 'Calendar' })
  }
}
