import { DefaultHeaderKey, getDefaultHeaders } from '@core/API/DefaultHeaders'
import { SessionIdentity } from '@core/API/SessionIdentity'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { DeckTemplateId } from '@core/Models/DeckTemplate'
import type { Note } from '@core/Models/Note'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import type { Result } from '@core/Store/Utils/Completion'
import { checkIsNoteWithTwoOrMoreCards } from '../Content/noteMeasures'
import type { NoteDraft, NoteForm } from '../Form/NoteForm'
import { FailedNotes } from './FailedNotes'

export type DraftContent = NoteDraft & {
  deckId: DeckId
  templateId: DeckTemplateId
  /** Of the last search for pictures. The next note may search before the service has answered. */
  searchQuerySize: number
}

/** By the time of the first attempt the service knows a note again whose answer was lost. */
type SentNote = { draft: DraftContent; sentAt: string | undefined; error: Error }

type Options = {
  form: NoteForm
  /** Asks the service for the note. It never rejects. */
  create: (draft: DraftContent, options: { isSilent: boolean; sentAt?: string }) => Promise<Result<Note>>
  onSaved: (note: Note, draft: DraftContent) => void
  onFailed: (error: Error, draft: DraftContent) => void
  /** The form is ready for the next note. */
  onNext: () => void
}

const CREATED_TOAST_TIMEOUT_MS = 1000

/**
 * Saves the notes of one form. Mostly the form is free for the next note at once, and the service answers
 * while that one is being written; a note that fails then is kept until it is saved or given up.
 */
export class NoteCreator {
  /** The user who wrote these notes. After a sign-out they are not sent. */
  private readonly session = SessionIdentity.getCurrent()
  private pending = 0
  private readonly failed: FailedNotes<SentNote>
  /** When the note that the form holds was first sent. */
  private firstAttempt: { contentID: string; sentAt: string | undefined } | undefined
  private stopLeaveWarning: (() => void) | undefined

  constructor(private readonly options: Options) {
    this.failed = new FailedNotes({
      retry: note => this.retry(note),
      onChange: () => this.updateLeaveWarning(),
    })
  }

  async save(draft: DraftContent, canBeInstant: boolean) {
    const { form, create } = this.options
    const { contentID } = form.state
    const sentAt = this.getFirstAttempt(contentID)
    const isInstant = canBeInstant && this.pending === 0
    if (isInstant) this.startNext(draft)
    else form.setSaving(true)

    this.pending += 1
    this.updateLeaveWarning()
    const { data: note, error } = await create(draft, { isSilent: isInstant, sentAt })
    this.pending -= 1
    if (error && isInstant && SessionIdentity.isCurrent(this.session))
      this.failed.add({ draft, sentAt, error })
    this.updateLeaveWarning()

    // Meanwhile the form may have been given to another note.
    const isStillShown = !isInstant && form.state.contentID === contentID
    if (error) {
      this.options.onFailed(error, draft)
      if (isStillShown) form.setSaving(false)
      if (!isInstant) Alert.showError(error)
      return
    }
    this.options.onSaved(note, draft)
    if (isStillShown) this.startNext(draft)
  }

  private async retry({ draft, sentAt }: SentNote) {
    if (!SessionIdentity.isCurrent(this.session)) return true
    const { data: note, error } = await this.options.create(draft, { isSilent: true, sentAt })
    if (error) {
      this.options.onFailed(error, draft)
      return false
    }
    this.options.onSaved(note, draft)
    this.showCreated(draft)
    return true
  }

  private getFirstAttempt(contentID: string) {
    if (this.firstAttempt?.contentID !== contentID) {
      this.firstAttempt = { contentID, sentAt: getDefaultHeaders()[DefaultHeaderKey.currentTime] }
    }
    return this.firstAttempt.sentAt
  }

  /** The form may be empty while notes are still on their way: a page that closes would take them along. */
  private updateLeaveWarning() {
    const isNeeded = this.pending > 0 || !this.failed.isEmpty
    if (isNeeded) this.stopLeaveWarning ??= LeaveWarning.listen()
    else {
      this.stopLeaveWarning?.()
      this.stopLeaveWarning = undefined
    }
  }

  private showCreated(draft: DraftContent) {
    Toast.show?.({
      id: 'note_created',
      title: CoreI18n.t('AddNoteToast_CardCreated', { count: checkIsNoteWithTwoOrMoreCards(draft) ? 2 : 1 }),
      timeout: CREATED_TOAST_TIMEOUT_MS,
    })
  }

  private startNext(draft: DraftContent) {
    const { form, onNext } = this.options
    this.showCreated(draft)
    const fields = Object.fromEntries(Object.keys(draft.fields).map(id => [id, '']))
    form.reset({ fields, attachments: {}, isReverseModeEnabled: draft.isReverseModeEnabled })
    onNext()
  }
}
