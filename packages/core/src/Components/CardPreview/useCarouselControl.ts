import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useCallback, useMemo, useState } from 'react'

type Options<Item> = {
  initialData: Item[]
  /** -1 while no item is chosen. */
  initialIndex: number
  onChangeCurrentIndexCallback?: (index: number) => void
}

type CardId = string | number

/** The position of a preview's carousel, and which of its cards show their answer. */
export function useCarouselControl<Item>(options: Options<Item>) {
  const [initial] = useState(options)
  const [previewData, setPreviewData] = useState(initial.initialData)
  const [currentIndex, setCurrentIndex] = useState(initial.initialIndex)
  const [answeredIds, setAnsweredIds] = useState<ReadonlySet<CardId>>(new Set())

  const reportIndex = useLatestCallback(options.onChangeCurrentIndexCallback)
  const onCardIndexChange = useCallback(
    (index: number) => {
      reportIndex(index)
      setCurrentIndex(index)
    },
    [reportIndex],
  )
  const toggleShowAnswer = useCallback((cardId: CardId) => {
    setAnsweredIds(ids => {
      const next = new Set(ids)
      if (!next.delete(cardId)) next.add(cardId)
      return next
    })
  }, [])
  const checkIsAnswerShowed = useCallback((cardId: CardId) => answeredIds.has(cardId), [answeredIds])
  const resetData = useCallback(() => {
    setPreviewData(initial.initialData)
    setCurrentIndex(initial.initialIndex)
    setAnsweredIds(new Set())
  }, [initial])

  return useMemo(
    () => ({
      previewData,
      setPreviewData,
      currentIndex,
      onCardIndexChange,
      toggleShowAnswer,
      checkIsAnswerShowed,
      resetData,
    }),
    [previewData, currentIndex, onCardIndexChange, toggleShowAnswer, checkIsAnswerShowed, resetData],
  )
}
