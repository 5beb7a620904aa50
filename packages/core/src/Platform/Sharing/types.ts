import type { RefObject } from 'react'
import type { View } from 'react-native'

type SharedFile = {
  uri: string
  /** The name of the saved file. By default the end of its address. */
  name?: string
  mimeType?: string
  /** Shown above the share sheet, if the system supports it. */
  title?: string
  /** The view that an iPad's share sheet points to. */
  anchor?: RefObject<View | null>
}

/** Android does not distinguish a closed share sheet from a used one, so both count as shared. */
export type ShareResult = {
  isShared: boolean
  /** The chosen app, as iOS names it. */
  activityType?: string
}

export type Sharing = {
  /** Opens the share sheet with a text. Also resolves when the user closes it. */
  shareText(text: string): Promise<void>
  /** Opens the share sheet with a file. Browsers without one save the file. */
  shareFile(file: SharedFile): Promise<ShareResult>
}
