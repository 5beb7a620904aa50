import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import { StyleSheet, View } from 'react-native'
import { AlgorithmCell } from './AlgorithmCell'
import { type PresetSource, useUpdateAlgorithmPreset } from './useUpdateAlgorithmPreset'

const TITLE = 'DeckInfo_Settings_AlgorithmSection_Preset_learningAlgorithmPreset'
const SUBTITLE = 'DeckInfo_Settings_AlgorithmPresetBulletin_learningAlgorithmPreset'

const OPTIONS = [
  { preset: AlgorithmPreset.speedLearning, name: 'GeneralSpeedLearning', isVariant: false },
  { preset: AlgorithmPreset.general, name: 'GeneralSpacedRepetition', isVariant: false },
  { preset: AlgorithmPreset.languages, name: 'Language', isVariant: true },
  { preset: AlgorithmPreset.medical, name: 'Medical', isVariant: true },
] as const

type Props = { isVisible: boolean; onClose: () => void; data?: undefined; deck: Deck; source: PresetSource }

/** The presets for studying a deck. Custom settings are missing here, since they are made on another screen. */
export const AlgorithmPresetBulletin = makePresentable(function AlgorithmPresetBulletin(props: Props) {
  const { isVisible, onClose, deck, source } = props
  const updatePreset = useUpdateAlgorithmPreset(deck, source)
  return (
    <FullScreenBulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('DeckInfo_Settings_AlgorithmPresetBulletin_title')}
    >
      <ScrollView contentPaddingMode="bottom">
        <TabletWrapper>
          <View role="radiogroup" style={styles.options}>
            {OPTIONS.filter(
              ({ preset }) => preset !== AlgorithmPreset.speedLearning || deck.isSpeedLearningAvailable,
            ).map(({ preset, name, isVariant }) => (
              <AlgorithmCell
                key={preset}
                preset={preset}
                title={CoreI18n.t(`${TITLE}${name}Title`)}
                subtitle={CoreI18n.t(`${SUBTITLE}${name}Subtitle`)}
                isVariant={isVariant}
                isSelected={preset === deck.algorithmPreset}
                onPress={() => updatePreset(preset, onClose)}
              />
            ))}
          </View>
        </TabletWrapper>
      </ScrollView>
    </FullScreenBulletin>
  )
})

const styles = StyleSheet.create({ options: { gap: Spacing.Four, padding: Spacing.Four } })
