import { deviceInfo } from '@core/Platform/DeviceInfo'
import { SentryAdapter } from '@core/Services/CrashReporting/SentryAdapter'
import type { NoteForm, NoteFormState } from './NoteForm'

export type NoteEditorName = 'AddNoteView' | 'EditNoteView'

export const leaveNoteBreadcrumb = (
  category: NoteEditorName,
  message: string,
  data?: Record<string, unknown>,
) => SentryAdapter.addBreadcrumb({ category, level: 'info', message, data })

const countUploads = ({ attachments }: NoteFormState) =>
  Object.values(attachments)
    .flat()
    .filter(({ uploadState }) => uploadState === 'uploading').length

/** Records for crash reports which parts of a note were changed, without its content. */
export function followNote(form: NoteForm, editor: NoteEditorName) {
  const leave = (message: string, data?: Record<string, unknown>) =>
    leaveNoteBreadcrumb(editor, message, data)
  leave('AddNoteView Mounted', deviceInfo.getCapacity())
  return form.store.subscribe((state, previous) => {
    if (state.contentID !== previous.contentID) return
    for (const [id, html] of Object.entries(state.fields))
      if (html !== previous.fields[id]) leave(`Field Update: ${id}`)
    const uploads = countUploads(state)
    const difference = uploads - countUploads(previous)
    if (difference !== 0)
      leave(`${difference > 0 ? 'Increment' : 'Decrement'} Uploading Image Attachment: ${uploads}`)
    else if (state.attachments !== previous.attachments) leave('Set Field Attachments')
    if (state.isReverseModeEnabled !== previous.isReverseModeEnabled)
      leave(`Reverse mode change: ${state.isReverseModeEnabled}`)
  })
}
