import type { CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { LearningState } from '@core/Models/LearningState'
import type { FreezeFilter, LearningFilter } from '@core/Store/Notes/NotesFilters'

type FilterItem<Key> = { filterKey: Key; titleKey: CorePlainKey }

const NOT_STUDIED: FilterItem<LearningFilter> = {
  filterKey: LearningState.new,
  titleKey: 'DeckInfo_General_CardsForToday_notStudied',
}

const LEARNING_ITEMS: Record<AlgorithmType, readonly FilterItem<LearningFilter>[]> = {
  [AlgorithmType.spacedRepetition]: [
    NOT_STUDIED,
    { filterKey: LearningState.learning, titleKey: 'DeckInfo_General_CardsForToday_learning' },
    { filterKey: LearningState.graduated, titleKey: 'DeckInfo_General_CardsForToday_mastered' },
  ],
  [AlgorithmType.speedLearning]: [
    NOT_STUDIED,
    { filterKey: LearningState.notQuite, titleKey: 'DeckInfo_General_CardsForToday_notQuite' },
    { filterKey: LearningState.gotIt, titleKey: 'DeckInfo_General_CardsForToday_gotIt' },
  ],
}

export const getLearningStateItems = (algorithmType: AlgorithmType) => LEARNING_ITEMS[algorithmType]

export const FREEZE_STATE_ITEMS: readonly FilterItem<FreezeFilter>[] = [
  { filterKey: 'active', titleKey: 'Notes_Filters_Active' },
  { filterKey: 'frozen', titleKey: 'Notes_Filters_Frozen' },
]
