import { checkIsMissing } from '@core/API/APIError'
import { callAPI } from '@core/API/callAPI'
import { createSilentError } from '@core/API/handleFailure'
import { isAnyOf } from '@reduxjs/toolkit'
import { cancelled, put, takeEvery, takeLatest } from 'typed-redux-saga'
import { callAPIUntilCurrent } from '../Utils/callAPIUntilCurrent'
import { AITemplatesAPI } from './AITemplatesAPI'
import {
  applyAITemplateAction,
  createAITemplateAction,
  createAITemplateSucceededAction,
  deleteAITemplateAction,
  deleteAITemplateSucceededAction,
  improvePromptAITemplateAction,
  loadAITemplatesAction,
  loadAITemplatesFailedAction,
  loadAITemplatesSucceededAction,
  updateAITemplateAction,
  updateAITemplateSucceededAction,
} from './AITemplatesSlice'

const checkIsListChange = isAnyOf(
  createAITemplateSucceededAction,
  updateAITemplateSucceededAction,
  deleteAITemplateSucceededAction,
)

function* loadAITemplatesWorker() {
  const { response, error } = yield* callAPIUntilCurrent(AITemplatesAPI.getTemplates, checkIsListChange)
  yield* put(
    response ? loadAITemplatesSucceededAction(response.data) : loadAITemplatesFailedAction({ error }),
  )
}

function* createAITemplateWorker({ payload }: ReturnType<typeof createAITemplateAction>) {
  const { response, error } = yield* callAPI(AITemplatesAPI.createTemplate, payload)
  if (response) yield* put(createAITemplateSucceededAction(response.data))
  payload.onComplete(response ? { data: response.data } : { error })
}

function* updateAITemplateWorker({ payload }: ReturnType<typeof updateAITemplateAction>) {
  const { response, error } = yield* callAPI(AITemplatesAPI.updateTemplate, payload)
  if (response) yield* put(updateAITemplateSucceededAction(response.data))
  else if (checkIsMissing(error)) yield* put(deleteAITemplateSucceededAction(payload.id))
  payload.onComplete(response ? { data: response.data } : { error })
}

function* deleteAITemplateWorker({ payload: { id, onComplete } }: ReturnType<typeof deleteAITemplateAction>) {
  const { error } = yield* callAPI(AITemplatesAPI.deleteTemplate, id)
  // The template may be gone already: another device deleted it, or the answer to an earlier attempt was lost.
  if (!error || checkIsMissing(error)) yield* put(deleteAITemplateSucceededAction(id))
  onComplete(error)
}

/**
 * Only the result of the latest request reaches the note. The callers of earlier ones get an error without an alert.
 */
function* applyAITemplateWorker({ payload }: ReturnType<typeof applyAITemplateAction>) {
  const { onComplete, ...request } = payload
  try {
    const { response, error } = yield* callAPI(AITemplatesAPI.applyTemplate, request)
    onComplete(response ? { data: response.data.fields } : { error })
  } finally {
    if (yield* cancelled()) onComplete({ error: createSilentError() })
  }
}

function* improvePromptWorker({ payload }: ReturnType<typeof improvePromptAITemplateAction>) {
  const { onComplete, ...request } = payload
  try {
    const { response, error } = yield* callAPI(AITemplatesAPI.improvePrompt, request)
    onComplete(response ? { data: response.data.prompt } : { error })
  } finally {
    if (yield* cancelled()) onComplete({ error: createSilentError() })
  }
}

export function* AITemplatesSaga() {
  yield* takeLatest(loadAITemplatesAction, loadAITemplatesWorker)
  yield* takeEvery(createAITemplateAction, createAITemplateWorker)
  yield* takeEvery(updateAITemplateAction, updateAITemplateWorker)
  yield* takeEvery(deleteAITemplateAction, deleteAITemplateWorker)
  yield* takeLatest(applyAITemplateAction, applyAITemplateWorker)
  yield* takeLatest(improvePromptAITemplateAction, improvePromptWorker)
}
