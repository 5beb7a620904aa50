import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useAITemplatesExperiment } from '@core/Services/Experiments/useAITemplatesExperiment'

/** The titles for templates in the user's experiment group. */
export function useAITemplatesTitles() {
  const { isAITemplatesImprovementsExperimentEnabled, isAITemplatesBuilderExperimentEnabled } =
    useAITemplatesExperiment()
  if (!isAITemplatesImprovementsExperimentEnabled) {
    return {
      title: CoreI18n.t('AITemplatePopup_Title'),
      helpTitle: CoreI18n.t('AITemplatePopup_HelpButton'),
    }
  }
  return isAITemplatesBuilderExperimentEnabled
    ? {
        title: CoreI18n.t('RTE_tools_aiTemplates_builder'),
        helpTitle: CoreI18n.t('AITemplatePopup_AIBuilder_HelpButton'),
      }
    : {
        title: CoreI18n.t('RTE_tools_aiTemplates_assist'),
        helpTitle: CoreI18n.t('AITemplatePopup_AIAssist_HelpButton'),
      }
}
