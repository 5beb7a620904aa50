import { CardsToStudyIcon, StudyIcon, TimeIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { checkIsWide } from '../checkIsWide'
import { getCardsToStudyTotalCount, getDeckMetricsFromDeck } from '../getDeckMetricsFromDeck'

/** Above this text size, the three labels no longer fit side by side on a narrow phone. */
const MAX_FONT_SCALE = 1.3

type Metric = { icon: IconComponent; colorToken: ColorToken; titleKey: CorePlainKey; value: number }

/** The cards left for today, by how well the user knows them. */
function getMetrics(deck: Deck): Metric[] {
  const notStudied: Metric = {
    icon: CardsToStudyIcon,
    colorToken: 'system.onSurfaceDisabled',
    titleKey: 'DeckInfo_General_CardsForToday_notStudied',
    value: deck.newCardsCount,
  }
  if (deck.algorithmType === AlgorithmType.spacedRepetition) {
    return [
      notStudied,
      {
        icon: TimeIcon,
        colorToken: 'colors.green',
        titleKey: 'DeckInfo_General_CardsForToday_learning',
        value: deck.learningCardsCount,
      },
      {
        icon: StudyIcon,
        colorToken: 'colors.blue',
        titleKey: 'DeckInfo_General_CardsForToday_mastered',
        value: deck.graduatedCardsCount,
      },
    ]
  }
  return [
    notStudied,
    {
      icon: TimeIcon,
      colorToken: 'colors.orange',
      titleKey: 'DeckInfo_General_CardsForToday_notQuite',
      value: deck.studyAgainCardsCount,
    },
    {
      icon: StudyIcon,
      colorToken: 'colors.green',
      titleKey: 'DeckInfo_General_CardsForToday_gotIt',
      value: deck.gotItCardsCount,
    },
  ]
}

/** German nouns start with a capital letter anywhere in a sentence. */
const hasCapitalNouns = () => CoreI18n.getLocale().startsWith('de')

export function CardsForTodayView({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  const isSpeedLearning = deck.algorithmType === AlgorithmType.speedLearning
  return (
    <View style={styles.container}>
      <View style={styles.total}>
        <Text style={styles.totalValue} numberOfLines={1} adjustsFontSizeToFit testID="cards_for_today">
          {getCardsToStudyTotalCount(getDeckMetricsFromDeck(deck))}
        </Text>
        <Text style={[styles.totalTitle, !hasCapitalNouns() && styles.lowerCase]}>
          {CoreI18n.t(
            isSpeedLearning
              ? 'DeckInfo_General_CardsForToday_speedLearning_title'
              : 'DeckInfo_General_CardsForToday_spacedRepetition_title',
          )}
        </Text>
      </View>
      <View style={styles.metrics}>
        {getMetrics(deck).map(({ icon: Icon, colorToken, titleKey, value }, index) => (
          <Fragment key={titleKey}>
            {index > 0 && <Separator isVertical style={styles.separator} />}
            <View style={styles.metric}>
              <View style={styles.metricLine}>
                <Icon size={20} colorToken={colorToken} />
                <Text style={styles.metricValue} numberOfLines={1} maxFontSizeMultiplier={MAX_FONT_SCALE}>
                  {value}
                </Text>
              </View>
              <Text style={styles.metricTitle} numberOfLines={2} maxFontSizeMultiplier={MAX_FONT_SCALE}>
                {CoreI18n.t(titleKey)}
              </Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  const isWide = checkIsWide(context)
  return StyleSheet.create({
    container: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: 'center',
      gap: isWide ? Spacing.Eight : Spacing.Six,
    },
    total: { alignItems: 'center', gap: Spacing.One },
    totalValue: { ...fonts.progress.xLarge, color: colors.text.primary, textAlign: 'center' },
    totalTitle: { ...fonts.paragraph.small, color: colors.text.secondary },
    lowerCase: { textTransform: 'lowercase' },
    metrics: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.One,
      ...(isWide ? { flex: 1 } : { alignSelf: 'stretch' }),
    },
    separator: { height: 28.5 },
    // Equal widths, unless a word needs more.
    metric: { flex: 1, minWidth: 'auto', alignItems: 'center', gap: Spacing.One },
    metricLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    metricValue: { ...fonts.heading.h4, color: colors.text.primary },
    metricTitle: { ...fonts.caption.medium, color: colors.text.secondary, textAlign: 'center' },
  })
}
