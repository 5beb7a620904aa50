import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmPreset } from '@core/Models/DeckEnums'

const TITLES: Partial<Record<string, CorePlainKey>> = {
  [AlgorithmPreset.medical]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetMedicalTitle',
  [AlgorithmPreset.general]:
    'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpacedRepetitionTitle',
  [AlgorithmPreset.speedLearning]:
    'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpeedLearningTitle',
  [AlgorithmPreset.languages]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetLanguageTitle',
  [AlgorithmPreset.custom]: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetCustomTitle',
}

export const getAlgorithmPresetTitle = (preset: string) => CoreI18n.t(TITLES[preset] ?? 'Common_NA')
