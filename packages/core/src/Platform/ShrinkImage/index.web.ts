import type { ShrinkImage } from './types'

export const shrinkImage: ShrinkImage = async ({ uri, name, type }, { maxSide, quality }) => {
  const response = await fetch(uri)
  const original = await createImageBitmap(await response.blob())
  const scale = Math.min(1, maxSide / Math.max(original.width, original.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(original.width * scale)
  canvas.height = Math.round(original.height * scale)
  const format = type === 'image/png' ? type : 'image/jpeg'
  const context = canvas.getContext('2d')
  // JPEG has no transparency: transparent areas would become black.
  if (context && format === 'image/jpeg') {
    context.fillStyle = '#fff'
    context.fillRect(0, 0, canvas.width, canvas.height)
  }
  context?.drawImage(original, 0, 0, canvas.width, canvas.height)
  return { uri: canvas.toDataURL(format, quality), name, type: format }
}
