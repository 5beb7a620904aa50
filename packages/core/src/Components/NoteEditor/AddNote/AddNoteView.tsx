import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { CardSideKey } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import { IS_IOS } from '@core/Platform/Flags'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import { TempStorage } from '@core/Store/Utils/TempStorage'
import { checkIsRTEFieldEmpty } from '../Content/fieldContent'
import { useDuplicatedCards } from '../DuplicatedCards/useDuplicatedCards'
import { useWarnAboutUnsavedChanges } from '../Form/useWarnAboutUnsavedChanges'
import { NoteEditorFrame } from '../NoteEditorFrame/NoteEditorFrame'
import { TemplateFieldsView } from '../TemplateFieldsView/TemplateFieldsView'
import { useAddNote } from './useAddNote'

/** The screen slides in first: a keyboard that opens meanwhile makes it stutter. */
const AUTO_FOCUS_DELAY_MS = IS_IOS ? 250 : 0

type Props = { deck: Deck; template: DeckTemplate; onClose: () => void }

/** New notes for a deck, one after the other. */
export function AddNoteView({ deck, template, onClose }: Props) {
  const { form, uploads, firstInputRef, addNote } = useAddNote(deck, template)
  const duplicates = useDuplicatedCards(deck)
  useWarnAboutUnsavedChanges(form, ({ fields }) => !Object.values(fields).every(checkIsRTEFieldEmpty))
  useLogOnceOnMount('note_add_opened')
  useMount(() => {
    TempStorage.wasAITemplateUsed = false
    SentryAdapter.addBreadcrumb({ category: 'AddNoteView', level: 'info', message: 'AddNoteView Mounted' })
  })

  return (
    <NoteEditorFrame
      title={CoreI18n.t('DeckInfo_General_addCardsCta')}
      form={form}
      templateFields={template.fields}
      isPreviewLoading={false}
      onClose={onClose}
      onPreview={() => undefined}
      onSave={addNote}
    >
      <TemplateFieldsView
        templateFields={template.fields}
        form={form}
        uploads={uploads}
        firstInputRef={firstInputRef}
        withAutoFocus
        autoFocusDelayMs={AUTO_FOCUS_DELAY_MS}
        onFieldFocus={fieldId => {
          if (fieldId === CardSideKey.back) duplicates.findCards(form.state.fields[CardSideKey.front] ?? '')
        }}
      />
    </NoteEditorFrame>
  )
}
