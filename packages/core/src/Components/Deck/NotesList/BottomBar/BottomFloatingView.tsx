import { BottomGradientContainerView } from '@core/DesignSystem/BottomGradientContainerView/BottomGradientContainerView'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { IS_WEB } from '@core/Platform/Flags'
import { selectNotesFiltersIsEmpty } from '@core/Store/Notes/NotesSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { StyleSheet } from 'react-native'
import { useNotesListStore } from '../Store/NotesListStore'
import { selectIsSearchQueryValid, selectIsSelectionActive } from '../Store/notesListSelectors'
import { useCanAddNote } from '../useCanAddNote'
import { SelectionBottomView } from './SelectionBottomView'

type Props = {
  deck: Deck
  shownNotes: readonly Note[]
  isSearchVisible: boolean
  onAddNotePress: () => void
  onFreezeUnfreezeComplete: () => void
  onReverseUnreverseComplete: () => void
}

/** At the lower edge of the notes: the button to add a note, or the actions for the selected ones. */
export function BottomFloatingView({ onAddNotePress, isSearchVisible, ...props }: Props) {
  const isSelecting = useNotesListStore(selectIsSelectionActive)
  const isSelectAll = useNotesListStore(state => state.isSelectAllActive)
  const isSearching = useNotesListStore(selectIsSearchQueryValid)
  const hasNoFilters = useAppSelector(selectNotesFiltersIsEmpty)
  const canAddNote = useCanAddNote(props.deck)

  if (isSelecting) {
    // "Select all" means the whole deck, so it is offered only while the whole deck is listed.
    const isSelectAllVisible = hasNoFilters && !isSearching && !isSearchVisible && !isSelectAll
    return <SelectionBottomView {...props} isSelectAllVisible={isSelectAllVisible} />
  }
  if (isSearchVisible) return null
  return (
    <BottomGradientContainerView>
      <Button
        accessibilityLabel="notes_list_add_note_button"
        title={CoreI18n.t('DeckInfo_General_addCardsCta')}
        type="accent"
        shape="rounded"
        withBackdrop
        isDisabled={!canAddNote}
        shortcutType={ShortcutType.TriggerAdd}
        isNativeShortcutEnabled
        style={styles.addButton}
        onPress={onAddNotePress}
      />
    </BottomGradientContainerView>
  )
}

const styles = StyleSheet.create({
  addButton: { alignSelf: 'center', minWidth: IS_WEB ? 280 : 180, paddingHorizontal: Spacing.Six },
})
