import { lightHierarchyRenderableKeyExtractor } from '@core/Components/Common/AdvancedFlatList/keyExtractors'
import { DraggableList } from '@core/Components/Common/DraggableList/DraggableList'
import { getNestingStep } from '@core/Components/DeckList/DeckCell/NestingLines'
import { type ReactElement, useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import type { LightHierarchyRenderable } from './calculateLightHierarchyRenderable'
import { HIERARCHY_NESTING_STEP } from './createStyles'

type Props = {
  rows: readonly LightHierarchyRenderable[]
  renderRow: (row: LightHierarchyRenderable, nestingStep: number) => ReactElement
}

export function HierarchyList({ rows, renderRow }: Props) {
  const { width } = useWindowDimensions()
  const deepestLevel = useMemo(() => Math.max(0, ...rows.map(({ nestingLevel }) => nestingLevel)), [rows])
  const nestingStep = Math.min(HIERARCHY_NESTING_STEP, getNestingStep(deepestLevel, width))
  return (
    <DraggableList
      items={rows}
      keyExtractor={lightHierarchyRenderableKeyExtractor}
      renderItem={({ item }) => renderRow(item, nestingStep)}
    />
  )
}
