import type { DeckTemplateId } from '@core/Models/DeckTemplate'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useMemo } from 'react'
import { selectAllTemplates } from '../DecksSelectors'

/** In the order of their ids, without those that have not been loaded. */
export function useDeckTemplates(ids: readonly DeckTemplateId[] = []) {
  const templates = useAppSelector(selectAllTemplates)
  const key = ids.join()
  return useMemo(
    () => key.split(',').flatMap(id => templates.find(template => template.id === id) ?? []),
    [key, templates],
  )
}
