/** How the app wants one editor page to be. Plain data: it is written into the page. */
export type EditorPageOptions = {
  platform: string
  /** The class of the element that holds the editor. */
  containerClass: string
  content: string
  /** Of that content. */
  revision: number
  /** Of the service, whose sounds texts name without it. */
  mediaOrigin: string
  /** Of the field, for screen readers. */
  title: string
  placeholder: string
  cursorColor: string
  mathErrorColor: string
  /** Of new code blocks. */
  defaultCodeLanguage?: string
  enterKeyHint: string
  autoCapitalize: string
  autoCorrect: boolean
  autoFocus: boolean
  /** A page of a fixed height reports none. */
  contentHeight?: number
  minContentHeight?: number
  maxContentHeight?: number
  /** Formats that the page does not know at all. */
  removedExtensions: readonly string[]
}
