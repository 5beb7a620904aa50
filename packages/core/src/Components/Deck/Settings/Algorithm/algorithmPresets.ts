import {
  AlgorithmCustomDarkIcon,
  AlgorithmCustomIcon,
  AlgorithmGeneralSpacedRepetitionDarkIcon,
  AlgorithmGeneralSpacedRepetitionIcon,
  AlgorithmGeneralSpeedLearningDarkIcon,
  AlgorithmGeneralSpeedLearningIcon,
  AlgorithmLanguagesDarkIcon,
  AlgorithmLanguagesIcon,
  AlgorithmMedicalDarkIcon,
  AlgorithmMedicalIcon,
} from '@core/DesignSystem/Icons/Illustrations/AlgorithmIllustrations'
import type { DrawingProps } from '@core/DesignSystem/Icons/makeIcon'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import type { ComponentType } from 'react'

type Look = { title: CorePlainKey; icon: ComponentType<DrawingProps>; darkIcon: ComponentType<DrawingProps> }

const LOOKS: Record<AlgorithmPreset, Look> = {
  [AlgorithmPreset.general]: {
    title: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpacedRepetitionTitle',
    icon: AlgorithmGeneralSpacedRepetitionIcon,
    darkIcon: AlgorithmGeneralSpacedRepetitionDarkIcon,
  },
  [AlgorithmPreset.speedLearning]: {
    title: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetGeneralSpeedLearningTitle',
    icon: AlgorithmGeneralSpeedLearningIcon,
    darkIcon: AlgorithmGeneralSpeedLearningDarkIcon,
  },
  [AlgorithmPreset.languages]: {
    title: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetLanguageTitle',
    icon: AlgorithmLanguagesIcon,
    darkIcon: AlgorithmLanguagesDarkIcon,
  },
  [AlgorithmPreset.medical]: {
    title: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetMedicalTitle',
    icon: AlgorithmMedicalIcon,
    darkIcon: AlgorithmMedicalDarkIcon,
  },
  [AlgorithmPreset.custom]: {
    title: 'DeckInfo_General_LearningMode_Preset_learningAlgorithmPresetCustomTitle',
    icon: AlgorithmCustomIcon,
    darkIcon: AlgorithmCustomDarkIcon,
  },
}

/** A newer service can send a preset that this version does not know. */
const getLook = (preset: AlgorithmPreset): Look | undefined => LOOKS[preset]

export const getAlgorithmPresetTitle = (preset: AlgorithmPreset) =>
  CoreI18n.t(getLook(preset)?.title ?? 'Common_NA')

export function useAlgorithmPresetIcon(preset: AlgorithmPreset) {
  const isDark = useTheme().id === ThemeID.dark
  const { icon, darkIcon } = getLook(preset) ?? LOOKS.custom
  return isDark ? darkIcon : icon
}
