import { files } from '@core/Platform/Files'
import { sharing } from '@core/Platform/Sharing'
import type { Snapshot } from '@core/Platform/SnapshotView/types'

/** A picture that can be shared, with the name that analytics know it by. */
export type ShareableImage = { key: string; value: Snapshot }

const FILE_NAME = 'tavo.png'

/** Hands one picture to the share sheet; a browser without one saves it. */
export async function shareImage({ tmpfile, base64 }: Snapshot, title: string) {
  const uri = tmpfile ?? `${files.cacheDirectory}sharing/${FILE_NAME}`
  if (base64 !== undefined) await files.writeBase64(uri, base64)
  try {
    await sharing.shareFile({ uri, name: FILE_NAME, mimeType: 'image/png', title })
  } finally {
    if (base64 !== undefined) await files.remove(uri)
  }
}

export const getImageUri = ({ tmpfile, base64 }: Snapshot) => tmpfile ?? `data:image/png;base64,${base64}`
