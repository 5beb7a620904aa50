import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { DeckName } from './DeckName'

const TITLES: Partial<Record<string, CorePlainKey>> = {
  [AlgorithmPreset.medical]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetMedicalTitle',
  [AlgorithmPreset.general]:
    'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpacedRepetitionTitle',
  [AlgorithmPreset.speedLearning]:
    'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpeedLearningTitle',
  [AlgorithmPreset.languages]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetLanguageTitle',
  [AlgorithmPreset.custom]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetCustomTitle',
}

const getAlgorithmPresetTitle = (preset: string) => CoreI18n.t(TITLES[preset] ?? 'Common_NA')

export function Header({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <DeckName deck={deck} />
      <Text style={styles.algorithm}>
        {CoreI18n.t('DeckInfo_General_LearningMode_title')} {getAlgorithmPresetTitle(deck.algorithmPreset)}
      </Text>
    </View>
  )
}
