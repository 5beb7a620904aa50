import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { DateService } from '@core/Services/Dates/DateService'
import { View } from 'react-native'
import { getWeekdayNames } from './calendarNames'
import { createStyles } from './createStyles'

export function WeekdayNames() {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.week}>
      {getWeekdayNames(DateService.getFirstDayOfWeek()).map(name => (
        <Text key={name} style={styles.weekday} numberOfLines={1} maxFontSizeMultiplier={1.3}>
          {name}
        </Text>
      ))}
    </View>
  )
}
