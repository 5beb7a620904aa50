import type { UserExperiments } from '@core/Models/User'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import type { Dispatch } from '@reduxjs/toolkit'
import isEqual from 'fast-deep-equal'
import { saveExperimentsSucceededAction } from './AuthActions'

const isPlainObject = (value: unknown): value is UserExperiments =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

function parseUserExperimentsJSON(text: string, tag: string): UserExperiments | undefined {
  try {
    const experiments: unknown = JSON.parse(text)
    if (isPlainObject(experiments)) return experiments
    LogError(new Error(`[${tag}] x-user-experiments payload is not a plain object`))
  } catch {
    LogError(new Error(`[${tag}] failed to parse x-user-experiments payload`))
  }
  return undefined
}

/** Applies the groups of an answer, and keeps them for the next start. */
export function replaceExperiments(text: string, current: UserExperiments | undefined, dispatch: Dispatch) {
  const experiments = parseUserExperimentsJSON(text, 'callAPI')
  if (!experiments || isEqual(experiments, current)) return
  dispatch(saveExperimentsSucceededAction({ experiments }))
  SyncStorage.set(SyncStorageKey.UserExperiments, text)
}

/** Restores the groups of the last run, until the service sends new ones. */
export function hydrateExperimentsFromStorage(dispatch: Dispatch) {
  const text = SyncStorage.get(SyncStorageKey.UserExperiments)
  const experiments = text && parseUserExperimentsJSON(text, 'hydrateExperiments')
  if (experiments) dispatch(saveExperimentsSucceededAction({ experiments }))
}
