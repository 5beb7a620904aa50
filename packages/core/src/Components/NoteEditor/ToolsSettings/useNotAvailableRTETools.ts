import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { ToolbarAction } from '@editor/Toolbar/ToolbarAction'
import { useMemo } from 'react'

/** Tools that this user or this device does without. */
export function useNotAvailableRTETools(): readonly string[] {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const hasSpeech = hasAIFeatures && RemoteConfig.getJSON('isAITTSEnabled') !== false
  return useMemo(
    () => [
      // Reading text from the camera needs a module of the device that no form of the app has.
      ToolbarAction.scanText,
      ...(hasAIFeatures ? [] : [ToolbarAction.aiTemplates]),
      ...(hasSpeech ? [] : [ToolbarAction.tts]),
    ],
    [hasAIFeatures, hasSpeech],
  )
}
