import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  notStudiedCount: number
  learningCardsCount: number
  graduatedCardsCount: number
  frozenCardsCount: number
}

type Part = { count: number; color: string; titleKey: CorePlainKey }

/** All cards of a deck by status, as a bar with a segment for each status and its legend. */
export function DeckProgress(props: Props) {
  const styles = useStyles(createStyles)
  const { system, colors } = useTheme().colors
  const parts: Part[] = [
    {
      count: props.notStudiedCount,
      color: system.onSurfaceDisabled,
      titleKey: 'DeckInfo_General_CardsForToday_notStudied',
    },
    {
      count: props.learningCardsCount,
      color: colors.green,
      titleKey: 'DeckInfo_General_CardsForToday_learning',
    },
    {
      count: props.graduatedCardsCount,
      color: colors.blue,
      titleKey: 'DeckInfo_General_CardsForToday_mastered',
    },
  ]
  if (props.frozenCardsCount > 0) {
    const frozen: Part = {
      count: props.frozenCardsCount,
      color: colors.red,
      titleKey: 'DeckInfo_General_CardsForToday_frozen',
    }
    parts.push(frozen)
  }

  return (
    <View style={styles.progress}>
      <View style={styles.bar} aria-hidden>
        {parts
          .filter(({ count }) => count > 0)
          .map(({ count, color, titleKey }) => (
            <View key={titleKey} style={[styles.segment, { flexGrow: count, backgroundColor: color }]} />
          ))}
      </View>
      <View style={styles.legend}>
        {parts.map(({ count, color, titleKey }) => (
          <View key={titleKey} style={styles.legendItem}>
            <View style={[styles.swatch, { backgroundColor: color }]} />
            <Text style={styles.legendValue}>{count}</Text>
            <Text style={styles.legendTitle}>{CoreI18n.t(titleKey)}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}
