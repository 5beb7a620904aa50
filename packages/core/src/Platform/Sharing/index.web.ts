import { files } from '../Files'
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
    const link = document.createElement('a')
    link.href = URL.createObjectURL(file)
    link.download = name
    link.click()
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
    return { isShared: true }
  },
}
