import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useMemo } from 'react'
import { selectActivityActiveDays } from '../ActivitySelectors'
import { calculateMarkedDates } from '../calculateMarkedDates'

export function useCalendarMarkedDates() {
  const activeDays = useAppSelector(selectActivityActiveDays)
  return useMemo(() => calculateMarkedDates(activeDays), [activeDays])
}
