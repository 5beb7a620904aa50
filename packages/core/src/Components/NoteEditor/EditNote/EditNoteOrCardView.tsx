import { Button, type ButtonProps } from '@core/DesignSystem/Buttons/Button/Button'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckTemplateField } from '@core/Models/DeckTemplate'
import { useDeckTemplates } from '@core/Store/Decks/hooks/useDeckTemplates'
import { type Ref, useImperativeHandle } from 'react'
import { useWarnAboutUnsavedChanges } from '../Form/useWarnAboutUnsavedChanges'
import { NoteEditorFrame } from '../NoteEditorFrame'
import { TemplateFieldsView } from '../TemplateFieldsView'
import { checkHaveRTEFieldsChanged, getNumberOfCards, getTemplate } from './EditedRecord'
import { type EditNoteOptions, useEditNote } from './useEditNote'

const DeleteButton = (props: ButtonProps) => (
  <Button
    type="tertiary"
    size="small"
    icon={DeleteIcon}
    style={{ marginVertical: Spacing.Four }}
    {...props}
  />
)

const NO_FIELDS: readonly DeckTemplateField[] = []

export type NoteEditorHandle = {
  /** Asks first when something has been written. */
  close(): void
}

type Props = EditNoteOptions & { ref?: Ref<NoteEditorHandle> }

/** Changes one note, or one card of it. Give it a key that is new with every record. */
export function EditNoteOrCardView({ ref, ...options }: Props) {
  const { data, deck, onClose } = options
  const numberOfCards = getNumberOfCards(data)
  const template = getTemplate(useDeckTemplates(deck.templatesIds), data.fields)
  const templateFields = template?.fields ?? NO_FIELDS
  const { form, uploads, openedFields, getContent, save, remove } = useEditNote(options, templateFields)
  const close = useWarnAboutUnsavedChanges(
    form,
    ({ fields }) => checkHaveRTEFieldsChanged(openedFields, fields),
    onClose,
  )
  useImperativeHandle(ref, () => ({ close }), [close])

  return (
    <NoteEditorFrame
      title={CoreI18n.t('EditNoteOrCardBulletin_Title', { numberOfCards })}
      deck={deck}
      form={form}
      templateFields={templateFields}
      getContent={() => template && { ...getContent(), templateId: template.id }}
      onClose={close}
      onSave={save}
    >
      <TemplateFieldsView
        templateFields={templateFields}
        form={form}
        uploads={uploads}
        isFrozen={'isFrozen' in data && data.isFrozen}
        footer={
          <DeleteButton
            accessibilityLabel="edit_note_card_view_delete_button"
            title={CoreI18n.t('DeckInfo_Cards_DeleteCard', { numberOfCards })}
            onPress={remove}
          />
        }
      />
    </NoteEditorFrame>
  )
}
