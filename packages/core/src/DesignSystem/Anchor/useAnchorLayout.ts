import { type RefObject, useLayoutEffect, useState } from 'react'
import type { View } from 'react-native'
import { getWebElement } from './getWebElement'

export type AnchorLayout = { pageX: number; pageY: number; width: number; height: number }

/**
 * Where the anchor stands in the window, for as long as something is attached to it. It is measured
 * with every frame: anchors move with scrolling, window size, animations and the content around them,
 * and no event tells of all that.
 */
export function useAnchorLayout(
  anchorRef: RefObject<View | null>,
  isActive = true,
): AnchorLayout | undefined {
  const [layout, setLayout] = useState<AnchorLayout>()

  useLayoutEffect(() => {
    if (!isActive) return
    let frame = 0
    const measure = () => {
      const element = getWebElement(anchorRef.current)
      if (!element) return
      const { x, y, width, height } = element.getBoundingClientRect()
      setLayout(previous =>
        previous?.pageX === x &&
        previous.pageY === y &&
        previous.width === width &&
        previous.height === height
          ? previous
          : { pageX: x, pageY: y, width, height },
      )
      frame = requestAnimationFrame(measure)
    }
    measure()
    return () => cancelAnimationFrame(frame)
  }, [anchorRef, isActive])

  return layout
}
