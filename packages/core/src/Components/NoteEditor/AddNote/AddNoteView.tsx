import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { CardSideKey } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import { IS_IOS, IS_WEB } from '@core/Platform/Flags'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { TempStorage } from '@core/Store/Utils/TempStorage'
import { useRef, useState } from 'react'
import { checkHavePicturesChanged } from '../Attachments/fieldAttachments'
import { checkIsRTEFieldEmpty } from '../Content/fieldContent'
import { toNoteContent } from '../Content/toNoteContent'
import { DuplicatedCardsPreviewBulletin } from '../DuplicatedCards/DuplicatedCardsPreviewBulletin'
import { useDuplicatedCards } from '../DuplicatedCards/useDuplicatedCards'
import { getDraft } from '../Form/NoteForm'
import { useWarnAboutUnsavedChanges } from '../Form/useWarnAboutUnsavedChanges'
import { NoteEditorFrame } from '../NoteEditorFrame'
import { OcclusionReview, type Reviewed } from '../Occlusion/OcclusionReview'
import type { OcclusionHandle } from '../Occlusion/useNoteOcclusion'
import { TemplateFieldsView } from '../TemplateFieldsView'
import { useAddNote } from './useAddNote'

/** Milliseconds until the screen has opened: the keyboard would make its animation stutter. */
const AUTO_FOCUS_DELAY_MS = IS_IOS ? 250 : 0

type Props = { deck: Deck; template: DeckTemplate; onClose: () => void }

/** The editor for new notes of a deck, one after another. */
export function AddNoteView({ deck, template, onClose }: Props) {
  const duplicates = useDuplicatedCards(deck)
  const { form, uploads, firstInputRef, addNote } = useAddNote(deck, template, duplicates.reset)
  const close = useWarnAboutUnsavedChanges(
    form,
    ({ fields, attachments }) =>
      !Object.values(fields).every(checkIsRTEFieldEmpty) || checkHavePicturesChanged({}, attachments),
    onClose,
  )
  const getContent = () => toNoteContent({ ...getDraft(form), deckId: deck.id, templateId: template.id })
  const [reviewed, setReviewed] = useState<Reviewed>()
  const occlusion = useRef<OcclusionHandle>(null)
  useLogOnceOnMount('note_add_opened')
  useMount(() => {
    TempStorage.wasAITemplateUsed = false
  })

  return (
    <NoteEditorFrame
      title={CoreI18n.t('DeckInfo_General_addCardsCta')}
      deck={deck}
      form={form}
      templateFields={template.fields}
      getContent={getContent}
      onClose={close}
      onSave={addNote}
    >
      <TemplateFieldsView
        templateFields={template.fields}
        form={form}
        uploads={uploads}
        firstInputRef={firstInputRef}
        withAutoFocus
        autoFocusDelayMs={AUTO_FOCUS_DELAY_MS}
        occlusion={{
          ref: occlusion,
          onSaveMasks({ masksCount, ...picture }) {
            // Browsers show the fields and the picture at the same time, and need no review.
            if (!IS_WEB && masksCount > 1) setReviewed({ ...picture, contentID: form.state.contentID })
          },
        }}
        onFieldFocus={fieldId => {
          if (fieldId === CardSideKey.back) duplicates.findCards(form.state.fields[CardSideKey.front] ?? '')
        }}
      />
      <OcclusionReview
        reviewed={reviewed}
        deck={deck}
        form={form}
        uploads={uploads}
        templateFields={template.fields}
        getContent={getContent}
        onSaveAll={addNote}
        onClose={picture => {
          setReviewed(undefined)
          occlusion.current?.returnToMasks(picture)
        }}
      />
      <DuplicatedCardsPreviewBulletin
        deck={deck}
        cards={duplicates.cards}
        isVisible={duplicates.isPreviewVisible}
        onClose={duplicates.hidePreview}
      />
    </NoteEditorFrame>
  )
}
