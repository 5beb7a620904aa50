import { createSlice } from '@reduxjs/toolkit'

const slice = createSlice({
  name: 'ui',
  initialState: { importNudgeVisible: false },
  reducers: {
    showImportNudge(state) {
      state.importNudgeVisible = true
    },
    hideImportNudge(state) {
      state.importNudgeVisible = false
    },
  },
})

export const { showImportNudge: showImportNudgeAction, hideImportNudge: hideImportNudgeAction } =
  slice.actions
export const uiReducer = slice.reducer
