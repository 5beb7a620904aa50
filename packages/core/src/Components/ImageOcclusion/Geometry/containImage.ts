/** The size of a picture that is fitted into a container. */
export function containImage(
  containerWidth: number,
  containerHeight: number,
  imageWidth: number,
  imageHeight: number,
) {
  if (containerHeight === 0 || imageHeight === 0) return { width: 0, height: 0 }

  if (containerWidth / containerHeight > imageWidth / imageHeight) {
    return { width: imageWidth * (containerHeight / imageHeight), height: containerHeight }
  }
  return { width: containerWidth, height: imageHeight * (containerWidth / imageWidth) }
}
