import { BrowserPage } from '@core/Platform/BrowserPage'
import { type RefObject, useLayoutEffect, useState } from 'react'
import { useWindowDimensions, type View } from 'react-native'

export type AnchorLayout = { pageX: number; pageY: number; width: number; height: number }

/**
 * The anchor's position in the window, while something is attached to it. Browsers measure it with every frame: it
 * moves with scrolling, resizing, animations and nearby content, which no single event reports.
 */
export function useAnchorLayout(
  anchorRef: RefObject<View | null>,
  isActive = true,
): AnchorLayout | undefined {
  const [layout, setLayout] = useState<AnchorLayout>()
  const window = useWindowDimensions()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned phone or another text size moves the anchors.
  useLayoutEffect(() => {
    if (!isActive) return
    let frame = 0
    const update = (pageX: number, pageY: number, width: number, height: number) =>
      setLayout(previous =>
        previous?.pageX === pageX &&
        previous.pageY === pageY &&
        previous.width === width &&
        previous.height === height
          ? previous
          : { pageX, pageY, width, height },
      )
    const measure = () => {
      const place = BrowserPage.measure(anchorRef.current)
      if (!place) {
        anchorRef.current?.measureInWindow(update)
        return
      }
      update(place.x, place.y, place.width, place.height)
      frame = requestAnimationFrame(measure)
    }
    measure()
    return () => cancelAnimationFrame(frame)
  }, [anchorRef, isActive, window])

  return layout
}
