import { files } from '@core/Platform/Files'
import { sharing } from '@core/Platform/Sharing'
import type { ShareResult } from '@core/Platform/Sharing/types'
import type { Snapshot } from '@core/Platform/SnapshotView/types'
import type { RefObject } from 'react'
import type { View } from 'react-native'

/** A picture that can be shared, with the name that analytics know it by. */
export type ShareableImage = { key: string; value: Snapshot }

type ImageFormat = { name: string; mimeType: string }
const PNG: ImageFormat = { name: 'tavo.png', mimeType: 'image/png' }
const JPEG: ImageFormat = { name: 'tavo.jpg', mimeType: 'image/jpeg' }

/** Every JPEG begins with the same three bytes. */
const getFormat = ({ base64 }: Snapshot) => (base64?.startsWith('/9j/') ? JPEG : PNG)

/** Hands one picture to the share sheet; a browser without one saves it. */
export async function shareImage(
  image: Snapshot,
  title: string,
  anchor?: RefObject<View | null>,
): Promise<ShareResult> {
  const { name, mimeType } = getFormat(image)
  // The app that was chosen may read the file long after the sheet has closed. The next picture replaces it.
  const uri = image.tmpfile ?? `${files.cacheDirectory}sharing/${name}`
  if (image.base64 !== undefined) await files.writeBase64(uri, image.base64)
  return sharing.shareFile({ uri, name, mimeType, title, anchor })
}

export const getImageUri = (image: Snapshot) =>
  image.tmpfile ?? `data:${getFormat(image).mimeType};base64,${image.base64}`
