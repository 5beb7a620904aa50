import { useEffect, useMemo, useState } from 'react'
import { Image, type LayoutChangeEvent } from 'react-native'
import { containImage } from '../Geometry/containImage'
import type { ImageLayoutData } from '../types'

const NO_SIZE = { width: 0, height: 0 }

/**
 * The position of a picture in its container. Loading until both sizes are known, and forever if the picture cannot be
 * read: React Native knows no drawings (SVG).
 */
export function useImageLayoutData(image: string) {
  const [container, setContainer] = useState(NO_SIZE)
  const [picture, setPicture] = useState({ ...NO_SIZE, image })
  const [unreadable, setUnreadable] = useState<string>()

  useEffect(() => {
    let isCurrent = true
    Image.getSize(
      image,
      (width, height) => isCurrent && setPicture({ width, height, image }),
      () => isCurrent && setUnreadable(image),
    )
    return () => {
      isCurrent = false
    }
  }, [image])

  const actual = picture.image === image ? picture : NO_SIZE
  const imageData = useMemo(
    (): ImageLayoutData => ({
      containerWidth: container.width,
      containerHeight: container.height,
      actualWidth: actual.width,
      actualHeight: actual.height,
      ...containImage(container.width, container.height, actual.width, actual.height),
    }),
    [container, actual],
  )
  const saveImageContainerLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    setContainer(old => (old.width === width && old.height === height ? old : { width, height }))
  }
  const isImageLoading = !(imageData.width > 0 && imageData.height > 0 && actual.width > 0)
  return { imageData, isImageLoading, isUnreadable: unreadable === image, saveImageContainerLayout }
}
