import { files } from '@core/Platform/Files'
import { IS_WEB } from '@core/Platform/Flags'
import { sharing } from '@core/Platform/Sharing'
import type { ShareResult } from '@core/Platform/Sharing/types'
import type { Snapshot } from '@core/Platform/SnapshotView/types'
import type { RefObject } from 'react'
import type { View } from 'react-native'

export type ShareableImage = {
  /** Its name in analytics. */
  key: string
  /** What it says, for people who don't see it. */
  description: string
  value: Snapshot
}

type ImageFormat = { name: string; mimeType: string }
const PNG: ImageFormat = { name: 'tavo.png', mimeType: 'image/png' }
const JPEG: ImageFormat = { name: 'tavo.jpg', mimeType: 'image/jpeg' }

/** Every JPEG begins with the same three bytes. */
const getFormat = ({ base64 }: Snapshot) => (base64?.startsWith('/9j/') ? JPEG : PNG)

export const getImageUri = (image: Snapshot) =>
  image.tmpfile ?? `data:${getFormat(image).mimeType};base64,${image.base64}`

async function getFileUri(image: Snapshot) {
  // Browsers share from memory. In private windows and at plain addresses they keep no files.
  if (IS_WEB || image.base64 === undefined) return getImageUri(image)
  // The app that was chosen may read the file long after the sheet has closed. The next picture replaces it.
  const uri = `${files.cacheDirectory}sharing/${getFormat(image).name}`
  await files.writeBase64(uri, image.base64)
  return uri
}

/** Hands one picture to the share sheet; a browser without one saves it. */
export async function shareImage(
  image: Snapshot,
  title: string,
  anchor?: RefObject<View | null>,
): Promise<ShareResult> {
  return sharing.shareFile({ ...getFormat(image), uri: await getFileUri(image), title, anchor })
}
