import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { type CalendarDay, getMonthStart } from '@core/Store/Activity/calendarDays'
import { View } from 'react-native'
import { getMonthTitle } from './calendarNames'
import { createStyles } from './createStyles'

const HIT_SLOP = 12

type Props = {
  month: CalendarDay
  isLoading: boolean
  onEarlierPress: () => void
  /** Not given for the current month. */
  onLaterPress?: () => void
}

export function MonthHeader({ month, isLoading, onEarlierPress, onLaterPress }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <TouchableIcon
        accessibilityLabel="previous_month_button"
        spokenName={getMonthTitle(getMonthStart(month, -1))}
        icon={<ArrowIcon direction="left" colorToken="system.primary" />}
        hitSlop={HIT_SLOP}
        onPress={onEarlierPress}
      />
      <Text role="heading" aria-live="polite" style={styles.title}>
        {getMonthTitle(month)}
      </Text>
      {isLoading && <ActivityIndicator size="small" containerStyle={styles.loader} />}
      <TouchableIcon
        accessibilityLabel="next_month_button"
        spokenName={getMonthTitle(getMonthStart(month, 1))}
        icon={<ArrowIcon colorToken="system.primary" />}
        hitSlop={HIT_SLOP}
        isDisabled={!onLaterPress}
        onPress={onLaterPress}
      />
    </View>
  )
}
