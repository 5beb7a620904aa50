import type { DeckTemplate, DeckTemplateId } from '@core/Models/DeckTemplate'
import { useDeepStable } from '@core/Services/Analytics/hooks/useDeepStable'
import { useMemo } from 'react'
import { useAppSelector } from '../../Utils/useAppSelector'
import { selectAllTemplates } from '../DecksSelectors'

/** The templates of these ids, in their order. */
export function useDeckTemplates(templateIds: readonly DeckTemplateId[] | undefined): DeckTemplate[] {
  const templates = useDeepStable(useAppSelector(selectAllTemplates))
  const ids = useDeepStable(templateIds)
  return useMemo(
    () => (ids ?? []).flatMap(id => templates.find(template => template.id === id) ?? []),
    [templates, ids],
  )
}
