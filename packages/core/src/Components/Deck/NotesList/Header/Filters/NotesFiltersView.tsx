import { SelectableCell } from '@core/Components/Common/SelectableCell/SelectableCell'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { LearningState } from '@core/Models/LearningState'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import {
  checkIsNotesFiltersEmpty,
  type FreezeFilter,
  type LearningFilter,
  type NotesFilters,
} from '@core/Store/Notes/NotesFilters'
import { useState } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type FilterItem<Key> = { filterKey: Key; titleKey: CorePlainKey }

type Props<Key extends string> = {
  title: string
  items: readonly FilterItem<Key>[]
  selectedKeys: readonly Key[]
  onChange: (selectedKeys: Key[]) => void
}

function NotesFiltersCategory<Key extends string>(props: Props<Key>) {
  const { title, items, selectedKeys, onChange } = props
  const styles = useStyles(createStyles)

  const toggle = (key: Key) =>
    onChange(
      selectedKeys.includes(key) ? selectedKeys.filter(other => other !== key) : [...selectedKeys, key],
    )

  return (
    <View style={styles.category} role="group" aria-label={title}>
      <Text style={styles.categoryTitle}>{title}</Text>
      {items.map(({ filterKey, titleKey }) => (
        <SelectableCell
          key={filterKey}
          type="multi_select"
          testID={`notes_filter_${CoreI18n.t(titleKey)}`}
          title={CoreI18n.t(titleKey)}
          value={filterKey}
          style={styles.item}
          isSelected={selectedKeys.includes(filterKey)}
          onPress={toggle}
        />
      ))}
    </View>
  )
}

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

const FREEZE_STATE_ITEMS: readonly FilterItem<FreezeFilter>[] = [
  { filterKey: 'active', titleKey: 'Notes_Filters_Active' },
  { filterKey: 'frozen', titleKey: 'Notes_Filters_Frozen' },
]

type NotesFiltersViewProps = {
  algorithmType: AlgorithmType
  selectedFilters: NotesFilters | undefined
  onApplyPress: (filters: NotesFilters) => void
}

const NO_FILTERS: NotesFilters = { learning: [], freeze: [] }

function logChoice(filters: NotesFilters) {
  if (checkIsNotesFiltersEmpty(filters)) return AppAnalytics.getInstance().logEvent('notes_filters_reset')
  AppAnalytics.getInstance().logEvent('notes_filters_apply', {
    learning_state: filters.learning.map(state => (state === 'graduated' ? 'mastered' : state)),
    freeze_state: filters.freeze,
  })
}

/** The filters to choose from. They apply after a press on "Apply". */
export function NotesFiltersView({ algorithmType, selectedFilters, onApplyPress }: NotesFiltersViewProps) {
  const styles = useStyles(createStyles)
  const [filters, setFilters] = useState(selectedFilters ?? NO_FILTERS)
  return (
    <View style={styles.view}>
      <View style={styles.header}>
        <Text style={styles.title}>{CoreI18n.t('Notes_Filters_Title_FilterBy')}</Text>
        <Button
          accessibilityLabel="reset_notes_filters"
          title={CoreI18n.t('Notes_Filters_Reset')}
          type="secondary"
          size="xSmall"
          onPress={() => setFilters(NO_FILTERS)}
        />
      </View>
      <NotesFiltersCategory
        title={CoreI18n.t('Notes_Filters_LearningState')}
        items={LEARNING_ITEMS[algorithmType]}
        selectedKeys={filters.learning}
        onChange={learning => setFilters({ ...filters, learning })}
      />
      <NotesFiltersCategory
        title={CoreI18n.t('Notes_Filters_FreezeState')}
        items={FREEZE_STATE_ITEMS}
        selectedKeys={filters.freeze}
        onChange={freeze => setFilters({ ...filters, freeze })}
      />
      <Button
        accessibilityLabel="apply_notes_filters"
        title={CoreI18n.t('Notes_Filters_Apply')}
        size={IS_WEB ? 'small' : 'medium'}
        onPress={() => {
          logChoice(filters)
          onApplyPress(filters)
        }}
      />
    </View>
  )
}
