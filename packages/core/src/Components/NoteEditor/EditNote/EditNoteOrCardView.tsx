import { Button, type ButtonProps } from '@core/DesignSystem/Buttons/Button/Button'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckTemplateField } from '@core/Models/DeckTemplate'
import { useDeckTemplates } from '@core/Store/Decks/hooks/useDeckTemplates'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { checkAttachmentsMapHasIO, checkHavePicturesChanged } from '../Attachments/fieldAttachments'
import { useWarnAboutUnsavedChanges } from '../Form/useWarnAboutUnsavedChanges'
import { NoteEditorFrame } from '../NoteEditorFrame'
import { OcclusionReview, type Reviewed } from '../Occlusion/OcclusionReview'
import type { OcclusionHandle } from '../Occlusion/useNoteOcclusion'
import { TemplateFieldsView } from '../TemplateFieldsView'
import { checkHaveRTEFieldsChanged, getNumberOfCards, getTemplate } from './EditedRecord'
import { useCurrentRecord } from './useCurrentRecord'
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
  /** Asks first if there are unsaved changes. */
  close(): void
}

type Props = EditNoteOptions & {
  ref?: Ref<NoteEditorHandle>
  isInDialog?: boolean
  /** For notes with masks: opens the masks first, and then the texts with one page for each card. */
  isByMasks?: boolean
}

/** Edits a note or one of its cards. Needs a new `key` for each record. */
export function EditNoteOrCardView(props: Props) {
  const data = useCurrentRecord(props.data, props.onClose)
  return data ? <LoadedEditor {...props} data={data} /> : <CenteredActivityIndicator />
}

function LoadedEditor({ ref, isInDialog, isByMasks = false, ...options }: Props) {
  const { data, deck, onClose } = options
  const numberOfCards = getNumberOfCards(data)
  const template = getTemplate(useDeckTemplates(deck.templatesIds), data.fields)
  const templateFields = template?.fields ?? NO_FIELDS
  const { form, uploads, opened, getContent, save, remove } = useEditNote(options, templateFields)
  const close = useWarnAboutUnsavedChanges(
    form,
    ({ fields, attachments }) =>
      checkHaveRTEFieldsChanged(opened.fields, fields) ||
      checkHavePicturesChanged(opened.attachments, attachments),
    onClose,
  )
  const getNoteContent = () => template && { ...getContent(), templateId: template.id }
  const [reviewed, setReviewed] = useState<Reviewed>()
  const occlusion = useRef<OcclusionHandle>(null)
  const [startsWithMasks] = useState(() => isByMasks && checkAttachmentsMapHasIO(form.state.attachments))
  useImperativeHandle(ref, () => ({ close }), [close])

  return (
    <NoteEditorFrame
      title={CoreI18n.t('EditNoteOrCardBulletin_Title', { numberOfCards })}
      deck={deck}
      form={form}
      templateFields={templateFields}
      getContent={getNoteContent}
      isInDialog={isInDialog}
      onClose={close}
      onSave={save}
    >
      <TemplateFieldsView
        templateFields={templateFields}
        form={form}
        uploads={uploads}
        occlusion={
          startsWithMasks
            ? {
                ref: occlusion,
                onLeaveMasks: close,
                onSaveMasks: picture => setReviewed({ ...picture, contentID: form.state.contentID }),
              }
            : undefined
        }
        isFrozen={'isFrozen' in data && data.isFrozen}
        footer={
          <DeleteButton
            accessibilityLabel="edit_note_card_view_delete_button"
            title={CoreI18n.t('DeckInfo_Cards_DeleteCard', { numberOfCards })}
            onPress={remove}
          />
        }
      />
      <OcclusionReview
        reviewed={reviewed}
        deck={deck}
        form={form}
        uploads={uploads}
        templateFields={templateFields}
        getContent={getNoteContent}
        onSaveAll={save}
        onClose={picture => {
          setReviewed(undefined)
          occlusion.current?.returnToMasks(picture)
        }}
      />
    </NoteEditorFrame>
  )
}
