import {
  CardsToStudyIcon,
  FreezeIcon,
  RestartIcon,
  StudyIcon,
  TimeIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import type { CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'

type Status = {
  icon: IconComponent
  colorToken: ColorToken
  titleKey: CorePlainKey
  descriptionKey: CorePlainKey
}

const NOT_STUDIED: Status = {
  icon: CardsToStudyIcon,
  colorToken: 'system.onSurfaceSecondary',
  titleKey: 'DeckInfo_General_StatusesExplainer_notStudied',
  descriptionKey: 'DeckInfo_General_StatusesExplainer_notStudied_description',
}
const FROZEN: Status = {
  icon: FreezeIcon,
  colorToken: 'system.error',
  titleKey: 'DeckInfo_General_StatusesExplainer_frozen',
  descriptionKey: 'DeckInfo_General_StatusesExplainer_frozen_description',
}

const SPACED_REPETITION_STATUSES: readonly Status[] = [
  NOT_STUDIED,
  {
    icon: RestartIcon,
    colorToken: 'colors.green',
    titleKey: 'DeckInfo_General_StatusesExplainer_learning',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_learning_description',
  },
  {
    icon: StudyIcon,
    colorToken: 'colors.blue',
    titleKey: 'DeckInfo_General_StatusesExplainer_mastered',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_mastered_description',
  },
  FROZEN,
]

const SPEED_LEARNING_STATUSES: readonly Status[] = [
  NOT_STUDIED,
  {
    icon: TimeIcon,
    colorToken: 'colors.orange',
    titleKey: 'DeckInfo_General_StatusesExplainer_notQuite',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_notQuite_description',
  },
  {
    icon: StudyIcon,
    colorToken: 'colors.green',
    titleKey: 'DeckInfo_General_StatusesExplainer_gotIt',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_gotIt_description',
  },
  FROZEN,
]

/** What a card can be under an algorithm. */
export const getStatuses = (algorithmType: AlgorithmType) =>
  algorithmType === AlgorithmType.spacedRepetition ? SPACED_REPETITION_STATUSES : SPEED_LEARNING_STATUSES
