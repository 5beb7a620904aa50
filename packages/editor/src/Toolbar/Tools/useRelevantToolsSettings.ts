import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { selectToolsSettings, setToolsSettingsAction } from '@core/Store/RTE/RTESlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import isEqual from 'fast-deep-equal'
import { mergeToolsSettings } from './toolsSettings'

/** The user's order of the tools, with new tools added and old ones removed. */
export function useRelevantToolsSettings() {
  const dispatch = useAppDispatch()
  const toolsSettings = useAppSelector(selectToolsSettings)

  useMount(() => {
    const merged = mergeToolsSettings(toolsSettings)
    if (!isEqual(merged, toolsSettings)) dispatch(setToolsSettingsAction(merged))
  })
  return toolsSettings
}
