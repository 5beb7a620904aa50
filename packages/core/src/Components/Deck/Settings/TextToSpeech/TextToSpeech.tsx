import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { ExplanationTooltip } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltip'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { StyleSheet, View } from 'react-native'
import { useDeckSwitch } from '../useDeckSwitch'
import { TTSLanguageSidePickers } from './TTSLanguageSidePickers'
import { TTSTutorialSvg } from './TTSTutorialSvg'

const POINTS = ['TextToSpeech_Guide_point1', 'TextToSpeech_Guide_point2'] as const

function HowGenerateInfo() {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.info}>
      <Text role="heading" style={styles.infoTitle}>
        {CoreI18n.t('TextToSpeech_Guide_title')}
      </Text>
      {POINTS.map(point => (
        <View key={point} style={styles.point}>
          <Text style={styles.text}>•</Text>
          <Text style={[styles.text, styles.pointText]}>{CoreI18n.t(point)}</Text>
        </View>
      ))}
    </View>
  )
}

function TextToSpeechGuide() {
  const styles = useStyles(createStyles)
  const [isInfoVisible, showInfo, hideInfo] = useBoolean()
  return (
    <View style={styles.guide}>
      <Text style={styles.text}>{CoreI18n.t('TextToSpeech_description')}</Text>
      <View style={styles.question}>
        <Text style={styles.text}>{CoreI18n.t('TextToSpeech_Guide_title')}</Text>
        <ExplanationTooltip
          isVisible={isInfoVisible}
          onClose={hideInfo}
          content={<HowGenerateInfo />}
          webStyle={styles.bubble}
        >
          <TouchableIcon
            accessibilityLabel="tts_how_generated"
            spokenName={CoreI18n.t('TextToSpeech_Guide_title')}
            icon={<InfoIcon size={20} colorToken="system.primary" />}
            onPress={showInfo}
          />
        </ExplanationTooltip>
      </View>
      <View style={styles.picture}>
        <TTSTutorialSvg />
      </View>
    </View>
  )
}

type Props = { deck: Deck; onRequestChooseLanguage: (choice: LanguageChoice) => void }

/** Whether and how a deck's cards are spoken. */
export function TextToSpeech({ deck, onRequestChooseLanguage }: Props) {
  const [isWholeCardSpoken, setIsWholeCardSpoken] = useDeckSwitch(deck, 'ttsWholeCardPronunciation')
  const [isAutoplayOn, setIsAutoplayOn] = useDeckSwitch(deck, 'ttsAutoplayEnabled')
  const logSwitch = (event: string, value: boolean) => () =>
    AppAnalytics.getInstance().logEvent(event, { action: value ? 'on' : 'off' })
  return (
    <SettingsColumn>
      <GroupedSectionView isSingle>
        <SwitchCell
          size="small"
          title={CoreI18n.t('TextToSpeech_PronunciationSwitch_title')}
          subtitle={CoreI18n.t('TextToSpeech_PronunciationSwitch_subtitle')}
          accessibilityLabel="tts_settings_whole_card_pronunciation_switch_cell"
          value={isWholeCardSpoken}
          onValueChange={value =>
            setIsWholeCardSpoken(value, logSwitch('switch_text2speech_whole_pronunciation', value))
          }
        />
      </GroupedSectionView>
      <GroupedSectionView>
        <SwitchCell
          size="small"
          title={CoreI18n.t('TextToSpeech_autoplay')}
          accessibilityLabel="tts_settings_autoplay_switch_cell"
          value={isAutoplayOn}
          onValueChange={value => setIsAutoplayOn(value, logSwitch('autoplay_text2speech', value))}
        />
        <CellSeparator />
        <TTSLanguageSidePickers deck={deck} onRequestChooseLanguage={onRequestChooseLanguage} />
      </GroupedSectionView>
      <TextToSpeechGuide />
    </SettingsColumn>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    guide: { gap: Spacing.Three, padding: Spacing.Four },
    question: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    text: { ...fonts.paragraph.small, color: colors.text.secondary },
    picture: { width: '100%', maxWidth: 420, aspectRatio: 343 / 212, alignSelf: 'center' },
    bubble: { maxWidth: 530 },
    info: { gap: Spacing.Three },
    infoTitle: { ...fonts.heading.h4, color: colors.text.primary },
    point: { flexDirection: 'row', gap: Spacing.Two },
    pointText: { flex: 1 },
  })
