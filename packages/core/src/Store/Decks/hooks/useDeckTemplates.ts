import type { DeckTemplate, DeckTemplateId } from '@core/Models/DeckTemplate'
import { useStableValue } from '@core/Utils/useStableValue'
import { useMemo } from 'react'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectAllTemplates } from '../DecksSelectors'

/** The templates with these ids, in the same order. */
export function useDeckTemplates(templateIds: readonly DeckTemplateId[] | undefined): DeckTemplate[] {
  const templates = useStableValue(useAppSelector(selectAllTemplates))
  const ids = useStableValue(templateIds)
  return useMemo(
    () => (ids ?? []).flatMap(id => templates.find(template => template.id === id) ?? []),
    [templates, ids],
  )
}
