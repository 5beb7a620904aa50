import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmType } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { checkIsNotesFiltersEmpty, type NotesFilters } from '@core/Store/Notes/NotesFilters'
import { useState } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { NotesFiltersCategory } from './NotesFiltersCategory'
import { FREEZE_STATE_ITEMS, getLearningStateItems } from './notesFilterItems'

export type NotesFiltersViewProps = {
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

/** The choice of filters. Nothing changes before "Apply". */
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
        items={getLearningStateItems(algorithmType)}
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
