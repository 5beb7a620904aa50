import type { ReceivedImage } from '../Messages/BridgeMessage'
import { RNBridge } from './RNBridge'

export const checkIsImage = ({ type }: { type: string }) => type.startsWith('image/')

const readImage = (file: File) =>
  new Promise<ReceivedImage>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve({ name: file.name, type: file.type, uri: String(reader.result) })
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/** Gives pictures to the app, which uploads them: the page itself holds none. */
export async function receiveImages(files: readonly File[]) {
  const images = await Promise.allSettled(files.filter(checkIsImage).map(readImage))
  const read = images.flatMap(image => (image.status === 'fulfilled' ? [image.value] : []))
  RNBridge.event('onReceiveImages', read)
}
