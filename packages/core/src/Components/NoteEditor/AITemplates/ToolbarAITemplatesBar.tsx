import type { AITemplate } from '@core/Models/AITemplate'
import { selectAITemplates } from '@core/Store/AITemplates/AITemplatesSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { AddAITemplateButton } from './AddAITemplateButton'
import { AITemplateItem } from './AITemplateItem'

type Props = {
  /** The template whose request is running. */
  appliedTemplateId: AITemplate['id'] | undefined
  onApply: (id: AITemplate['id']) => void
  onAdd: () => void
}

/** The templates above the editor's toolbar: a tap applies one to the note. */
export function ToolbarAITemplatesBar({ appliedTemplateId, onApply, onAdd }: Props) {
  const templates = useAppSelector(selectAITemplates)
  return (
    <>
      {templates
        .filter(({ needsModel }) => !needsModel)
        .map(({ id, name }) => (
          <AITemplateItem
            key={id}
            title={name}
            isLoading={id === appliedTemplateId}
            onPress={() => onApply(id)}
          />
        ))}
      <AddAITemplateButton onPress={onAdd} />
    </>
  )
}
