import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AITemplate } from '@core/Models/AITemplate'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectAITemplates } from '@core/Store/AITemplates/AITemplatesSelectors'
import {
  createAITemplateAction,
  deleteAITemplateAction,
  updateAITemplateAction,
} from '@core/Store/AITemplates/AITemplatesSlice'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { useState } from 'react'

/** The template to open, or 'new' to create one. By default the first template opens. */
export type AITemplatesSelection = AITemplate['id'] | 'new' | undefined

const EMPTY = { name: '', prompt: '' }
const log = (event: string) => AppAnalytics.getInstance().logEvent(event)

/** The template that is open in the sheet, with its unsaved text. */
export function useEditedTemplate(selection: AITemplatesSelection) {
  const templates = useAppSelector(selectAITemplates)
  const first = selection ? templates.find(({ id }) => id === selection) : templates[0]
  const [activeId, setActiveId] = useState(first?.id)
  const [text, setText] = useState<typeof EMPTY>(first ?? EMPTY)
  const [createTemplate, isCreating] = useRequest(createAITemplateAction)
  const [updateTemplate, isUpdating] = useRequest(updateAITemplateAction)
  const [deleteTemplate, isDeleting] = useRequest(deleteAITemplateAction)

  /** Undefined for a new template, and after its deletion on another device. */
  const active = templates.find(({ id }) => id === activeId)
  const isChanged = active
    ? active.name !== text.name || active.prompt !== text.prompt
    : text.name.trim() !== '' || text.prompt.trim() !== ''

  const select = (template: AITemplate | undefined) => {
    setActiveId(template?.id)
    setText(template ?? EMPTY)
  }

  const save = () => {
    if (active) {
      updateTemplate({ ...text, id: active.id }, { onSuccess: () => log('rte_ai_template_edited') })
      return
    }
    createTemplate(text, {
      onSuccess(template) {
        log('rte_ai_template_created')
        select(template)
      },
    })
  }
  const askDelete = ({ id }: AITemplate) =>
    Alert.confirmDestructive({
      title: CoreI18n.t('AITemplatePopup_DeleteConfirmation_title'),
      body: CoreI18n.t('AITemplatePopup_DeleteConfirmation_message'),
      submit: {
        title: CoreI18n.t('Common_Delete'),
        onPress: () => deleteTemplate({ id }, { onSuccess: () => select(undefined) }),
      },
    })
  /** Asks first if the text has changed: a tap beside the sheet or on another template would lose it. */
  const leaveText = (leave: () => void) => (isChanged ? showCloseConfirmationAlert(leave) : leave())

  return {
    templates,
    active,
    text,
    setText,
    isChanged,
    select: (template: AITemplate | undefined) => leaveText(() => select(template)),
    save,
    isSaving: isCreating || isUpdating,
    askDelete,
    isDeleting,
    leaveText,
  }
}
