import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useToggle } from '@core/DesignSystem/Hooks/useToggle'
import { HelpIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { StyleSheet, View } from 'react-native'
import { checkIsWide } from '../checkIsWide'
import { AllDoneIcon } from '../Pictures/AllDoneIcon'
import { StudyEffectivelyBulletin } from '../StudyEffectivelyBulletin'
import { useFormattedCountdown } from './useFormattedCountdown'

type Props = {
  /** Unix seconds. */
  nextCardAppearsAt: number
  onCountdownFinish: () => void
}

/** Shown when all due cards are done: how long until the next card, and why. */
export function CardsNextAppearView({ nextCardAppearsAt, onCountdownFinish }: Props) {
  const styles = useStyles(createStyles)
  const countdown = useFormattedCountdown(nextCardAppearsAt, onCountdownFinish)
  const [isExplained, setIsExplained] = usePersistedBooleanState(
    SyncStorageKey.DeckCountdownTutorialShown,
    false,
  )
  const [isGuideVisible, toggleGuide] = useToggle()

  const explain = () => {
    prepareLayoutAnimation()
    setIsExplained(true)
    toggleGuide()
  }

  return (
    <View style={styles.container}>
      <AllDoneIcon />
      <View style={styles.texts}>
        <Text style={styles.title}>{CoreI18n.t('DeckInfo_General_TimeUntilNextCard_allDoneForNow')}</Text>
        <View style={styles.remaining}>
          <Text style={styles.text}>{CoreI18n.t('DeckInfo_General_TimeUntilNextCard_howLongToWait')}</Text>
          <View style={styles.countdownLine}>
            <Text style={styles.countdown} testID="next_card_countdown">
              {countdown}
            </Text>
            {isExplained && (
              <TouchableIcon
                accessibilityLabel="tooltip_why_not_now"
                spokenName={CoreI18n.t('DeckInfo_General_TimeUntilNextCard_whyNotNow')}
                icon={<HelpIcon size={16} colorToken="system.onSurfaceSecondary" />}
                hitSlop={10}
                onPress={toggleGuide}
              />
            )}
          </View>
        </View>
        {!isExplained && (
          <Button
            accessibilityLabel="button_why_not_now"
            title={CoreI18n.t('DeckInfo_General_TimeUntilNextCard_whyNotNow')}
            type="secondary"
            shape="rounded"
            size="small"
            style={styles.button}
            onPress={explain}
          />
        )}
      </View>
      <StudyEffectivelyBulletin isVisible={isGuideVisible} onClose={toggleGuide} />
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  const isWide = checkIsWide(context)
  const textAlign = isWide ? 'left' : 'center'
  return StyleSheet.create({
    container: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: 'center',
      gap: isWide ? Spacing.Six : Spacing.Two,
    },
    texts: { flexShrink: 1, alignItems: isWide ? 'flex-start' : 'center', gap: Spacing.Two },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign },
    remaining: {
      flexDirection: isWide ? 'row' : 'column',
      // Where the time has no room beside the text, it stands below the whole text.
      flexWrap: isWide ? 'wrap' : undefined,
      alignItems: 'center',
      gap: Spacing.One,
    },
    countdownLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    text: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign },
    countdown: { ...fonts.button.small, color: colors.text.primary },
    button: { alignSelf: isWide ? 'flex-start' : 'center', marginTop: Spacing.Two },
  })
}
