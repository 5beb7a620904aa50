import { registerAPIHost } from '@core/API/APIHost'
import type { Dispatch } from '@reduxjs/toolkit'
import type { AppState } from './AppState'
import { logOutAction, saveTokenSucceededAction } from './Auth/AuthActions'
import { decodeTokenSafely } from './Auth/decodeTokenSafely'
import { replaceExperiments } from './Auth/userExperiments'
import { loadDecksAction } from './Decks/DecksActions'

type Store = { dispatch: Dispatch; getState: () => Pick<AppState, 'auth'> }

/** Connects the requests to this store. */
export const connectAPI = ({ dispatch, getState }: Store) =>
  registerAPIHost({
    getToken: () => getState().auth.token,
    checkIsToken: (text, source) => Boolean(decodeTokenSafely(text, 'saveToken', source)),
    replaceToken: (token, source) => dispatch(saveTokenSucceededAction({ token, source })),
    replaceExperiments: text => replaceExperiments(text, getState().auth.experiments, dispatch),
    reloadDecks: ids => dispatch(loadDecksAction({ ids })),
    logOut: onComplete => dispatch(logOutAction({ isSystemAction: true, onComplete })),
  })
