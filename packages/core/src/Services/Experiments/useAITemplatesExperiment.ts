import { useIsExperimentEnabled } from './useIsExperimentEnabled'

const EXPERIMENT = 'rte_ai_improvements_1'

/** Under which name the templates of the note editor are offered, and whether they are introduced. */
export function useAITemplatesExperiment() {
  const isAITemplatesBuilderExperimentEnabled = useIsExperimentEnabled(EXPERIMENT, 'test_builder')
  const isAssist = useIsExperimentEnabled(EXPERIMENT, 'test_assist')
  return {
    isAITemplatesImprovementsExperimentEnabled: isAITemplatesBuilderExperimentEnabled || isAssist,
    isAITemplatesBuilderExperimentEnabled,
  }
}
