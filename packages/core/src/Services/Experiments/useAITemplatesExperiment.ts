import { useIsExperimentEnabled } from './useIsExperimentEnabled'

const EXPERIMENT = 'rte_ai_improvements_1'

/** The name of the note editor's templates in the user's experiment group, and whether they are introduced. */
export function useAITemplatesExperiment() {
  const isAITemplatesBuilderExperimentEnabled = useIsExperimentEnabled(EXPERIMENT, 'test_builder')
  const isAssist = useIsExperimentEnabled(EXPERIMENT, 'test_assist')
  return {
    isAITemplatesImprovementsExperimentEnabled: isAITemplatesBuilderExperimentEnabled || isAssist,
    isAITemplatesBuilderExperimentEnabled,
  }
}
