import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

const slice = createSlice({
  name: 'internet',
  initialState: { isInternetConnected: true },
  reducers: {
    setIsInternetConnected(state, { payload }: PayloadAction<boolean>) {
      state.isInternetConnected = payload
    },
  },
})

export const { setIsInternetConnected: setIsInternetConnectedAction } = slice.actions
export const internetReducer = slice.reducer
