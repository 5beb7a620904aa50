import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckRevision } from '@core/Models/PublicDeck'
import { StyleSheet, View } from 'react-native'

/** The changes in the next version. */
export function DeckRevisionStats({ changes }: { changes: DeckRevision['changes'] }) {
  const styles = useStyles(createStyles)
  const chips = [
    { key: 'newCards', count: changes.createdCount, style: styles.green },
    { key: 'updatedCards', count: changes.updatedCount, style: styles.orange },
    { key: 'deletedCards', count: changes.deletedCount, style: styles.red },
  ] as const
  const shown = chips.filter(({ count }) => count > 0)
  return (
    <View style={styles.stats}>
      <Text style={styles.caption}>{CoreI18n.t('Deck_Publishing_UpdateSummary_title')}</Text>
      {shown.length ? (
        <View style={styles.chips}>
          {shown.map(({ key, count, style }) => (
            <Text key={key} style={[styles.chip, style]}>
              {CoreI18n.t(`Deck_Publishing_UpdateSummary_${key}`, { count })}
            </Text>
          ))}
        </View>
      ) : (
        <Text style={styles.caption}>{CoreI18n.t('Deck_Publishing_UpdateSummary_deckIsUpToDate')}</Text>
      )}
    </View>
  )
}

const createStyles = ({ colors: { colors, text }, fonts }: StyleContext) =>
  StyleSheet.create({
    stats: { gap: Spacing.Two },
    caption: { ...fonts.caption.medium, color: text.secondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.Two },
    chip: { ...fonts.caption.medium, padding: Spacing.Two, borderRadius: Radius.S, overflow: 'hidden' },
    green: { color: colors.green, backgroundColor: colors.greenLight },
    orange: { color: colors.orange, backgroundColor: colors.orangeLight },
    red: { color: colors.red, backgroundColor: colors.redLight },
  })
