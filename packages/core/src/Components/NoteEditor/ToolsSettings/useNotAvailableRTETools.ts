import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { ScanTextService } from '@core/Services/ScanText/ScanTextService'
import { ToolbarAction } from '@editor/Toolbar/ToolbarAction'
import { useMemo } from 'react'

/** The tools that this user or device does not have. */
export function useNotAvailableRTETools(): readonly string[] {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const hasSpeech = hasAIFeatures && RemoteConfig.getJSON('isAITTSEnabled') !== false
  return useMemo(
    () => [
      ...(ScanTextService.isSupported() ? [] : [ToolbarAction.scanText]),
      ...(hasAIFeatures ? [] : [ToolbarAction.aiTemplates]),
      ...(hasSpeech ? [] : [ToolbarAction.tts]),
    ],
    [hasAIFeatures, hasSpeech],
  )
}
