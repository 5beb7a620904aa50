import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useMemo, useRef, useState } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native'
import { getRowRange, getRowTops } from './rowGeometry'

/** Until the first row has been drawn. */
const ESTIMATED_ROW_HEIGHT = 72
const ESTIMATED_VIEW_HEIGHT = 700

/** Most rows are equally high. The others are kept by their keys. */
type RowHeights = { common?: number; others: ReadonlyMap<string, number> }

const getHeight = ({ common = ESTIMATED_ROW_HEIGHT, others }: RowHeights, key: string) =>
  others.get(key) ?? common

function addHeight(heights: RowHeights, key: string, height: number): RowHeights {
  if (heights.common === undefined) return { ...heights, common: height }
  if (getHeight(heights, key) === height) return heights
  return { ...heights, others: new Map(heights.others).set(key, height) }
}

/** Which rows of a scrolled list are drawn, and where all of them are. */
export function useRowWindow(keys: readonly string[]) {
  const [heights, setHeights] = useState<RowHeights>({ others: new Map() })
  const tops = useMemo(() => getRowTops(keys.map(key => getHeight(heights, key))), [keys, heights])

  const scrollRef = useRef<ScrollView>(null)
  const view = useRef({
    scrolled: 0,
    height: ESTIMATED_VIEW_HEIGHT,
    headerHeight: 0,
    contentHeight: 0,
  }).current
  const [seen, setSeen] = useState({ top: 0, height: ESTIMATED_VIEW_HEIGHT })
  const range = useMemo(() => getRowRange(tops, seen.top, seen.height), [tops, seen])

  const update = useLatestCallback(() => {
    const next = { top: view.scrolled - view.headerHeight, height: view.height }
    const { start, end } = getRowRange(tops, next.top, next.height)
    if (start !== range.start || end !== range.end) setSeen(next)
  })
  const measure = useLatestCallback((key: string, height: number) =>
    setHeights(known => addHeight(known, key, height)),
  )
  const scrollTo = useLatestCallback((y: number) => {
    const last = Math.max(view.contentHeight - view.height, 0)
    view.scrolled = Math.min(Math.max(y, 0), last)
    scrollRef.current?.scrollTo({ y: view.scrolled, animated: false })
  })

  return {
    tops,
    range,
    view,
    measure,
    scrollTo,
    headerProps: {
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        view.headerHeight = nativeEvent.layout.height
        update()
      },
    },
    scrollProps: {
      scrollRef,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        view.scrolled = nativeEvent.contentOffset.y
        update()
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        view.height = nativeEvent.layout.height
        update()
      },
      onContentSizeChange: (_: number, height: number) => {
        view.contentHeight = height
      },
    },
  }
}

export type RowWindow = ReturnType<typeof useRowWindow>
