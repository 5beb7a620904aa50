import type { RefObject } from 'react'
import type { View } from 'react-native'

type SharedFile = {
  uri: string
  /** What a saved file is called. The end of its address when absent. */
  name?: string
  mimeType?: string
  /** Shown above the share sheet where the system has a place for it. */
  title?: string
  /** An iPad's share sheet points at it. */
  anchor?: RefObject<View | null>
}

/** Android does not tell a closed sheet from a used one, which then counts as shared. */
export type ShareResult = {
  isShared: boolean
  /** Where to, as iOS names it. */
  activityType?: string
}

export type Sharing = {
  /** Opens the share sheet with a text. Resolves also when the user closes it. */
  shareText(text: string): Promise<void>
  /** Opens the share sheet with a file; a browser without one saves the file instead. */
  shareFile(file: SharedFile): Promise<ShareResult>
}
