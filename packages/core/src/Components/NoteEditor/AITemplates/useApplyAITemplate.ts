import { Toast } from '@core/Components/Common/Toast/Toast'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AITemplate } from '@core/Models/AITemplate'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectAITemplates } from '@core/Store/AITemplates/AITemplatesSelectors'
import { applyAITemplateAction } from '@core/Store/AITemplates/AITemplatesSlice'
import { TempStorage } from '@core/Store/Utils/TempStorage'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { clozeTextToTags } from '@editor/Content/clozeText'
import { useState } from 'react'
import { checkIsRTEFieldEmpty } from '../Content/fieldContent'
import { toNoteContent } from '../Content/toNoteContent'
import { getDraft, type NoteForm } from '../Form/NoteForm'

/** Has the service do the task of a template with the note that is being written. */
export function useApplyAITemplate(form: NoteForm) {
  const templates = useAppSelector(selectAITemplates)
  const [applyTemplate] = useRequest(applyAITemplateAction)
  const [applied, setApplied] = useState<{ id: AITemplate['id'] }>()

  const applyAITemplate = (id: AITemplate['id'], onSuccess?: () => void) => {
    const { contentID, fields } = form.state
    if (Object.values(fields).every(checkIsRTEFieldEmpty)) {
      Toast.show?.({ title: CoreI18n.t('AITemplates_ToastEmptyErrorMessage'), icon: null })
      return
    }
    const current = { id }
    setApplied(current)
    applyTemplate(
      { id, ...toNoteContent(getDraft(form)) },
      {
        onEnd: () => setApplied(latest => (latest === current ? undefined : latest)),
        onSuccess(changes) {
          const isPreMade = templates.some(template => template.id === id && template.default)
          const type = isPreMade ? 'pre-made' : 'user-created'
          AppAnalytics.getInstance().logEvent('rte_ai_template_applied', { type })
          if (form.state.contentID !== contentID) return
          TempStorage.wasAITemplateUsed = true
          for (const [fieldId, html] of Object.entries(changes)) {
            // Text that the user typed while the request ran is kept.
            if (form.state.fields[fieldId] === fields[fieldId]) form.setField(fieldId, clozeTextToTags(html))
          }
          onSuccess?.()
        },
      },
    )
  }
  return { applyAITemplate, appliedTemplateId: applied?.id }
}
