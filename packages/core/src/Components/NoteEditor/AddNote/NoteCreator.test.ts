import { APIError } from '@core/API/APIError'
import { TokenStorage } from '@core/API/TokenStorage'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert, emitAlertEvent } from '@core/DesignSystem/Alert/Alert'
import type { ConfirmationRequest } from '@core/DesignSystem/Alert/types'
import type { Note } from '@core/Models/Note'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { SyncStorage } from '@core/Storage/SyncStorage'
import type { OnResult } from '@core/Store/Utils/Completion'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { NoteForm } from '../Form/NoteForm'
import { type DraftContent, NoteCreator } from './NoteCreator'

type Request = {
  draft: DraftContent
  sentAt?: string
  answer: OnResult<Note>
}

let requests: Request[]
let saved: string[]
let alerts: ConfirmationRequest[]
let form: NoteForm
let creator: NoteCreator
const settle = () => new Promise(resolve => setTimeout(resolve))

const write = (front: string) => form.setField('front_side', front)
function save() {
  const { fields, attachments, isReverseModeEnabled } = form.state
  creator.save({
    fields,
    attachments,
    isReverseModeEnabled,
    deckId: 1,
    templateId: 'basic',
    searchQuerySize: 0,
  })
}
async function answer(index: number, error?: Error) {
  await settle()
  requests[index]?.answer(error ? { error } : { data: buildNote() })
  await settle()
}

beforeAll(() => SyncStorage.init())
beforeEach(() => {
  requests = []
  saved = []
  alerts = []
  jest.spyOn(Alert, 'confirm').mockImplementation(request => alerts.push(request))
  jest.spyOn(Alert, 'showError').mockImplementation()
  form = new NoteForm({ fields: { front_side: '' }, attachments: {}, isReverseModeEnabled: true })
  creator = new NoteCreator({
    form,
    create: (draft, sentAt) => new Promise(resolve => requests.push({ draft, sentAt, answer: resolve })),
    onSaved: (_, { fields }) => saved.push(fields.front_side ?? ''),
    onFailed: () => undefined,
    onNext: () => undefined,
  })
})

test('each note leaves the form free for the next, and answers leave what is written there alone', async () => {
  for (const front of ['one', 'two', 'three']) {
    write(front)
    save()
    expect(form.state).toMatchObject({
      fields: { front_side: '' },
      isReverseModeEnabled: true,
      isSaving: false,
    })
  }
  write('four')
  await settle()
  expect(requests).toHaveLength(1)
  for (const index of [0, 1, 2]) await answer(index)
  expect(form.state.fields.front_side).toBe('four')
  expect(saved).toEqual(['one', 'two', 'three'])
})

test('notes that fail are offered again one after the other, and the next ones are sent', async () => {
  for (const front of ['one', 'two', 'three']) {
    write(front)
    save()
  }
  await answer(0, new APIError({ status: 403, title: 'first', isInternal: true }))
  await answer(1)
  await answer(2, new Error('third'))
  expect(alerts).toMatchObject([{ body: 'first' }])
  alerts[0]?.onCancel?.()
  expect(alerts).toHaveLength(2)
  alerts[1]?.submit.onPressWithLoading?.(() => undefined)
  await answer(3)
  expect(saved).toEqual(['two', 'three'])
})

test('notes that fail behind the back are kept until they are saved or given up, one after the other', async () => {
  write('one')
  save()
  await answer(0, new Error('offline'))
  write('two')
  save()
  await answer(1, new Error('offline'))
  expect(alerts).toHaveLength(1)

  const closed: boolean[] = []
  const showToast = jest.fn()
  Toast.show = showToast
  alerts[0]?.submit.onPressWithLoading?.(shouldClose => closed.push(shouldClose))
  await answer(2, new Error('still offline'))
  expect(showToast).not.toHaveBeenCalled()
  alerts[0]?.submit.onPressWithLoading?.(shouldClose => closed.push(shouldClose))
  await answer(3)
  expect(closed).toEqual([false, true])
  expect(showToast).toHaveBeenCalledTimes(1)
  expect(saved).toEqual(['one'])

  expect(alerts).toHaveLength(2)
  alerts[1]?.onCancel?.()
  expect(alerts).toHaveLength(2)
})

test.each([
  [true, 'Only editors can do this'],
  [false, 'There was an issue with creating your last card. Please try again.'],
])('a refusal says why if the service has words for it (%s)', async (isInternal, body) => {
  write('one')
  save()
  const message = isInternal ? 'Only editors can do this' : ''
  await answer(0, new APIError({ status: 403, title: 'Try again later (403)', message, isInternal }))
  expect(alerts).toMatchObject([{ body }])
  alerts[0]?.onCancel?.()
})

test('a note that may have been saved is sent again as the same one', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000_000)
  write('one')
  save()
  await answer(0, new Error('the answer was lost'))
  now.mockReturnValue(2_000_000)
  alerts[0]?.submit.onPressWithLoading?.(() => undefined)
  await answer(1)
  expect(requests.map(({ sentAt }) => sentAt)).toEqual(['1000', '1000'])
})

test('a failed note is offered again when its alert went without an answer, until its user signs out', async () => {
  const warnings: string[] = []
  jest.spyOn(LeaveWarning, 'listen').mockImplementation(() => {
    warnings.push('on')
    return () => void warnings.push('off')
  })
  write('one')
  save()
  await answer(0, new Error('offline'))
  emitAlertEvent('onClose')
  expect(alerts).toHaveLength(2)
  expect(warnings).toEqual(['on'])

  await TokenStorage.delete()
  alerts[1]?.submit.onPressWithLoading?.(() => undefined)
  await settle()
  emitAlertEvent('onClose')
  expect(requests).toHaveLength(1)
  expect(alerts).toHaveLength(2)
  expect(warnings).toEqual(['on', 'off'])
})
