import type { AITemplate } from '@core/Models/AITemplate'
import type { NoteOrCardFields } from '@core/Models/Note'
import { createAction, createSlice, original, type PayloadAction } from '@reduxjs/toolkit'
import type { OnError, OnResult } from '../Utils/Completion'
import {
  type ContentState,
  createFailedContentState,
  LOADING_CONTENT_STATE,
  NOT_STARTED_CONTENT_STATE,
  SUCCESS_CONTENT_STATE,
} from '../Utils/ContentState'
import { keepEqual } from '../Utils/keepEqual'
import type { AITemplateText, AppliedAITemplate, ImprovedPrompt } from './AITemplatesAPI'

type AITemplatesState = {
  /** In the service's order. New templates come first. */
  aiTemplates: AITemplate[]
  contentState: ContentState
}

const AI_TEMPLATES_INITIAL_STATE: AITemplatesState = {
  aiTemplates: [],
  contentState: NOT_STARTED_CONTENT_STATE,
}

// Requests: each starts a worker.
export const loadAITemplatesAction = createAction('aiTemplates/loadAITemplates')
export const createAITemplateAction = createAction<AITemplateText & { onComplete: OnResult<AITemplate> }>(
  'aiTemplates/createAITemplate',
)
export const updateAITemplateAction = createAction<
  AITemplateText & { id: AITemplate['id']; onComplete: OnResult<AITemplate> }
>('aiTemplates/updateAITemplate')
export const deleteAITemplateAction = createAction<{ id: AITemplate['id']; onComplete: OnError }>(
  'aiTemplates/deleteAITemplate',
)
export const applyAITemplateAction = createAction<
  AppliedAITemplate & { onComplete: OnResult<NoteOrCardFields> }
>('aiTemplates/applyAITemplate')
export const improvePromptAITemplateAction = createAction<ImprovedPrompt & { onComplete: OnResult<string> }>(
  'aiTemplates/improvePrompt',
)

const slice = createSlice({
  name: 'aiTemplates',
  initialState: AI_TEMPLATES_INITIAL_STATE,
  reducers: {
    loadAITemplatesSucceeded(state, { payload }: PayloadAction<AITemplate[]>) {
      state.aiTemplates = keepEqual(original(state)?.aiTemplates, payload)
      state.contentState = SUCCESS_CONTENT_STATE
    },
    loadAITemplatesFailed(state, { payload }: PayloadAction<{ error: unknown }>) {
      state.contentState = createFailedContentState(payload.error)
    },
    createAITemplateSucceeded(state, { payload }: PayloadAction<AITemplate>) {
      state.aiTemplates.unshift(payload)
    },
    updateAITemplateSucceeded(state, { payload }: PayloadAction<AITemplate>) {
      state.aiTemplates = state.aiTemplates.map(template => (template.id === payload.id ? payload : template))
    },
    deleteAITemplateSucceeded(state, { payload }: PayloadAction<AITemplate['id']>) {
      state.aiTemplates = state.aiTemplates.filter(({ id }) => id !== payload)
    },
  },
  extraReducers: builder =>
    builder.addCase(loadAITemplatesAction, state => {
      state.contentState = LOADING_CONTENT_STATE
    }),
})

export const aiTemplatesReducer = slice.reducer
export const {
  loadAITemplatesSucceeded: loadAITemplatesSucceededAction,
  loadAITemplatesFailed: loadAITemplatesFailedAction,
  createAITemplateSucceeded: createAITemplateSucceededAction,
  updateAITemplateSucceeded: updateAITemplateSucceededAction,
  deleteAITemplateSucceeded: deleteAITemplateSucceededAction,
} = slice.actions
