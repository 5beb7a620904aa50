import type { RefObject } from 'react'
import type { ScrollView, View } from 'react-native'

type Options = {
  scrollView: ScrollView
  container: RefObject<View | null>
  caretY: number
  /** The distance of the caret's line from the top of the scroll view. */
  offsetY: number
}

export function scrollToCaret({ scrollView, container, caretY, offsetY }: Options) {
  const content = scrollView.getInnerViewRef()
  if (!content || !container.current) return
  container.current.measureLayout(
    content,
    (_, top, __, height) => {
      const caretTop = top + caretY - (caretY > height ? height : 0)
      scrollView.scrollTo({ y: caretTop - offsetY, animated: true })
    },
    // When measuring fails, the scroll position stays.
    () => undefined,
  )
}
