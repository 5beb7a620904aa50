import { files } from '../Files'
import { saveBlob } from '../SaveFile/saveBlob'
import type { ShareResult, Sharing } from './types'

const isClosedByUser = (error: unknown) => error instanceof DOMException && error.name === 'AbortError'

async function share(data: ShareData): Promise<ShareResult> {
  try {
    await navigator.share(data)
    return { isShared: true }
  } catch (error) {
    if (!isClosedByUser(error)) throw error
    return { isShared: false }
  }
}

export const sharing: Sharing = {
  shareText: async text => {
    if (typeof navigator.share === 'function') await share({ text })
    else await navigator.clipboard.writeText(text)
  },

  shareFile: async ({ uri, name: givenName, mimeType, title }) => {
    const url = await files.getSource(uri)
    const blob = await (await fetch(url)).blob()
    const name = givenName ?? decodeURIComponent(uri.split(/[?#]/)[0]?.split('/').pop() || 'file')
    const file = new File([blob], name, { type: mimeType ?? blob.type })

    if (navigator.canShare?.({ files: [file] })) {
      return share({ files: [file], title })
    }
    saveBlob(file, name)
    return { isShared: true }
  },
}
