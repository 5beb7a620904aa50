import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { SaveButton } from '@core/DesignSystem/Buttons/SaveButton/SaveButton'
import { BackIcon, PreviewIcon } from '@core/DesignSystem/Icons'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { DeckTemplateField } from '@core/Models/DeckTemplate'
import { RichTextInputToolbarPortal } from '@editor/Toolbar/RichTextInputToolbarPortal'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useStore } from 'zustand'
import { checkIsCardOrNoteEditingCTAEnabled } from '../Content/noteChecks'
import type { NoteForm } from '../Form/NoteForm'
import { createStyles } from './createStyles'

type Props = {
  title: string
  form: NoteForm
  templateFields: readonly DeckTemplateField[]
  isPreviewLoading: boolean
  onClose: () => void
  onPreview: () => void
  onSave: () => void
  children: ReactNode
}

/** What stands around the fields of a note: the way back, preview and save above, the editor's tools below. */
export function NoteEditorFrame({
  title,
  form,
  templateFields,
  isPreviewLoading,
  children,
  ...actions
}: Props) {
  const styles = useStyles(createStyles)
  const isSaving = useStore(form.store, state => state.isSaving)
  const isSaveEnabled = useStore(form.store, state =>
    checkIsCardOrNoteEditingCTAEnabled(templateFields, state),
  )

  return (
    <View style={styles.container}>
      <View style={styles.header}>
        <NavigationBarButtonsGroup style={styles.side}>
          <NavigationBarTouchableIcon icon={BackIcon} accessibilityLabel="back" onPress={actions.onClose} />
        </NavigationBarButtonsGroup>
        <TaggedText
          role="heading"
          numberOfLines={1}
          style={styles.title}
          textStyles={{ highlight: styles.highlight }}
        >
          {title}
        </TaggedText>
        <View style={[styles.side, styles.end]}>
          <IconButton
            type="outlined"
            size="small"
            icon={PreviewIcon}
            accessibilityLabel="preview"
            isLoading={isPreviewLoading}
            onPress={actions.onPreview}
          />
          <SaveButton
            isDisabled={!isSaveEnabled}
            isLoading={isSaving}
            shortcutType={ShortcutType.Save}
            shortcutPlacement="bottom"
            onPress={actions.onSave}
          />
        </View>
      </View>
      <View style={[styles.body, isSaving && styles.saving]}>{children}</View>
      <RichTextInputToolbarPortal />
    </View>
  )
}
