import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { DeckTemplateId } from '@core/Models/DeckTemplate'
import type { Note } from '@core/Models/Note'
import { prepareFieldAttachmentsMapBeforeSending } from '../Attachments/fieldAttachments'
import { prepareFieldsBeforeSending } from '../Content/fieldContent'
import { checkIsNoteWithTwoOrMoreCards } from '../Content/noteMeasures'
import type { NoteDraft, NoteForm } from '../Form/NoteForm'

export type DraftContent = NoteDraft & { deckId: DeckId; templateId: DeckTemplateId }
type Result = { note?: Note; error?: Error }

type Options = {
  form: NoteForm
  /** Asks the service for the note. It never rejects. */
  create: (draft: DraftContent, options: { isSilent: boolean }) => Promise<Result>
  onSaved: (note: Note | undefined, draft: DraftContent) => void
  onFailed: (error: Error, draft: DraftContent) => void
  /** The form is ready for the next note. */
  onNext: () => void
}

const CREATED_TOAST_TIMEOUT_MS = 1000

export const toNoteContent = ({ attachments, fields, ...draft }: DraftContent) => ({
  ...draft,
  fields: prepareFieldsBeforeSending(fields),
  baseFieldAttachmentsMap: prepareFieldAttachmentsMapBeforeSending(attachments),
})

/**
 * Saves the notes of one form. Mostly the form is free for the next note at once, and the service answers
 * while that one is being written; a note that fails then is kept until it is saved or given up.
 */
export class NoteCreator {
  private pending = 0
  private readonly failed: DraftContent[] = []

  constructor(private readonly options: Options) {}

  async save(draft: DraftContent, canBeInstant: boolean) {
    const { form, create } = this.options
    const { contentID } = form.state
    const isInstant = canBeInstant && this.pending === 0
    if (isInstant) this.startNext(draft)
    else form.setSaving(true)

    this.pending += 1
    const { note, error } = await create(draft, { isSilent: isInstant })
    this.pending -= 1

    // Meanwhile the form may have been given to another note.
    const isStillShown = !isInstant && form.state.contentID === contentID
    if (error) {
      this.options.onFailed(error, draft)
      if (isInstant) return this.keep(draft)
      if (isStillShown) form.setSaving(false)
      return Alert.showError(error)
    }
    this.options.onSaved(note, draft)
    if (isStillShown) this.startNext(draft)
  }

  private startNext(draft: DraftContent) {
    const { form, onNext } = this.options
    Toast.show?.({
      id: 'note_created',
      title: CoreI18n.t('AddNoteToast_CardCreated', { count: checkIsNoteWithTwoOrMoreCards(draft) ? 2 : 1 }),
      timeout: CREATED_TOAST_TIMEOUT_MS,
    })
    const fields = Object.fromEntries(Object.keys(draft.fields).map(id => [id, '']))
    form.reset({ fields, attachments: {}, isReverseModeEnabled: draft.isReverseModeEnabled })
    onNext()
  }

  private keep(draft: DraftContent) {
    this.failed.push(draft)
    if (this.failed.length === 1) this.offerRetry()
  }

  /** One after the other: an alert of its own for each note. */
  private offerRetry() {
    const [draft] = this.failed
    if (!draft) return
    const goOn = () => {
      this.failed.shift()
      this.offerRetry()
    }
    Alert.confirm({
      title: CoreI18n.t('Alert_InstantCardCreationError_title'),
      body: CoreI18n.t('Alert_InstantCardCreationError_body'),
      cancelButtonTitle: CoreI18n.t('Common_Discard'),
      onCancel: goOn,
      submit: {
        title: CoreI18n.t('Common_Retry'),
        onPressWithLoading: async done => {
          const { note, error } = await this.options.create(draft, { isSilent: true })
          done(!error)
          if (error) return
          this.options.onSaved(note, draft)
          goOn()
        },
      },
    })
  }
}
