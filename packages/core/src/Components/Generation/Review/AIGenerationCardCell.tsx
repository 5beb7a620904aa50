import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import type { ActionItem } from '@core/Components/Common/ActionsPopup/types'
import { NoteAudioAndImageTag } from '@core/Components/Notes/NoteCell/NoteAudioAndImageTag'
import { NoteCell } from '@core/Components/Notes/NoteCell/NoteCell'
import { SelectionToggle } from '@core/Components/Notes/SelectionToggle'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { useContextMenu } from '@core/DesignSystem/Hooks/useContextMenu'
import { DeleteIcon, EditIcon, MoreIcon, SelectIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Note, NoteId } from '@core/Models/Note'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  note: Note
  isSelected: boolean
  /** True while notes are selected: a press then selects. */
  isSelectionActive: boolean
  onPress: (noteId: Note['id']) => void
  toggleNoteSelection: (noteId: NoteId) => void
  onRequestEditNote: (note: Note) => void
  onRequestDeleteNote: (noteId: NoteId) => void
}

/** A generated note that the user can keep, edit or delete. */
export const AIGenerationCardCell = memo(function AIGenerationCardCell(props: Props) {
  const { note, isSelected, isSelectionActive, toggleNoteSelection } = props
  const [areActionsVisible, showActions, hideActions] = useBoolean()
  const cellRef = useAnchorRef()
  useContextMenu(cellRef, showActions)
  const toggle = () => toggleNoteSelection(note.id)
  const items: ActionItem[] = [
    {
      accessibilityLabel: 'deck_note_cell_select',
      icon: SelectIcon,
      title: CoreI18n.t('Common_Select'),
      onPress: toggle,
    },
    {
      accessibilityLabel: 'deck_note_cell_edit',
      icon: EditIcon,
      title: CoreI18n.t('Common_Edit'),
      onPress: () => props.onRequestEditNote(note),
    },
    {
      accessibilityLabel: 'ai_generate_note_delete_button',
      icon: DeleteIcon,
      title: CoreI18n.t('Common_Delete'),
      type: 'destructive',
      onPress: () => props.onRequestDeleteNote(note.id),
    },
  ]

  return (
    <View ref={cellRef} style={styles.cell}>
      <NoteCell
        accessibilityLabel="ai_generate_note_cell"
        testID={`ai_generate_note_cell_${note.id}`}
        title={note.front.preview}
        body={note.back.preview}
        numberOfCards={note.numberOfCards}
        state={isSelected ? 'selected' : 'default'}
        shouldHover={!isSelected}
        titleStyle={styles.title}
        bottomView={
          (note.hasAudio || note.hasImage) && (
            <NoteAudioAndImageTag hasAudio={note.hasAudio} hasImage={note.hasImage} />
          )
        }
        onPress={isSelectionActive ? toggle : () => props.onPress(note.id)}
        onLongPress={toggle}
      />
      <View style={styles.corner}>
        <ActionsPopup
          isVisible={areActionsVisible}
          onClose={hideActions}
          items={items}
          popoverHorizontalAlignment="left"
        >
          {isSelectionActive ? (
            <SelectionToggle
              testID="selection_toggle"
              name={note.front.preview}
              isSelected={isSelected}
              isDisabled={false}
              onPress={toggle}
            />
          ) : (
            <TouchableIcon
              accessibilityLabel="ai_generate_note_cell_more_button"
              spokenName={CoreI18n.t('Common_more')}
              icon={<MoreIcon colorToken="system.onSurfaceSecondary" />}
              hitSlop={10}
              onPress={showActions}
            />
          )}
        </ActionsPopup>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  cell: { paddingHorizontal: Spacing.Four, paddingBottom: Spacing.Two },
  title: { marginRight: Spacing.Seven },
  corner: { position: 'absolute', top: Spacing.Four, right: Spacing.Eight },
})
