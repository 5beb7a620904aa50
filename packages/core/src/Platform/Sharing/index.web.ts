import { files } from '../Files'
import type { Sharing } from './types'

const isClosedByUser = (error: unknown) => error instanceof DOMException && error.name === 'AbortError'

async function share(data: ShareData) {
  try {
    await navigator.share(data)
  } catch (error) {
    if (!isClosedByUser(error)) throw error
  }
}

export const sharing: Sharing = {
  shareText: text =>
    typeof navigator.share === 'function' ? share({ text }) : navigator.clipboard.writeText(text),

  shareFile: async ({ uri, name: givenName, mimeType, title }) => {
    const url = await files.getSource(uri)
    const blob = await (await fetch(url)).blob()
    const name = givenName ?? decodeURIComponent(uri.split(/[?#]/)[0]?.split('/').pop() || 'file')
    const file = new File([blob], name, { type: mimeType ?? blob.type })

    if (navigator.canShare?.({ files: [file] })) {
      await share({ files: [file], title })
      return
    }
    const link = document.createElement('a')
    link.href = URL.createObjectURL(file)
    link.download = name
    link.click()
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  },
}
