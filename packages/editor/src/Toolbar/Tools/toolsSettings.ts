import type { ToolSettings } from '@core/Store/RTE/RTESlice'
import { TOOLBAR_SEPARATOR } from '../constants'
import { getRTETools } from './tools'

export const getRTEToolsDefaultSettings = (): ToolSettings[] =>
  [...getRTETools()].map(([id, title]) => ({ id, title, isHidden: false }))

/** Tools added since the settings were stored come first, so that users find them. */
export function mergeToolsSettings(stored: readonly ToolSettings[], defaults = getRTEToolsDefaultSettings()) {
  const known = stored.filter(({ id }) => defaults.some(tool => tool.id === id))
  const added = defaults.filter(({ id }) => !known.some(tool => tool.id === id))
  return [...added, ...known]
}

/** The tools of the row, in the user's order. */
export const getActions = (hiddenActions: readonly string[], toolsSettings: readonly ToolSettings[]) =>
  (toolsSettings.length > 0 ? toolsSettings : getRTEToolsDefaultSettings())
    .filter(({ id, isHidden }) => !isHidden && !hiddenActions.includes(id))
    .map(({ id }) => id)

/** One row of several groups, with a separator between each two. */
export const getGroupActions = (excluded: readonly string[], groups: readonly (readonly string[])[]) =>
  groups
    .map(group => group.filter(action => !excluded.includes(action)))
    .filter(group => group.length > 0)
    .flatMap((group, index) => (index === 0 ? group : [TOOLBAR_SEPARATOR, ...group]))
