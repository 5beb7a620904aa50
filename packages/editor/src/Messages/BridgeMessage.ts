import type { ToolbarState } from './ToolbarState'

export const BridgeMessageType = {
  CONSOLE: 'CONSOLE',
  MESSAGE: 'MESSAGE',
  EVENT: 'EVENT',
} as const
export type BridgeMessageType = (typeof BridgeMessageType)[keyof typeof BridgeMessageType]

export type EditorContent = {
  html: string
  json: object
  plainText: string
  /** Of the text that the app gave last: what is typed until a new one arrives still belongs to the old. */
  revision: number
}

export type CursorReport = {
  /** The upper edge of the element that holds the caret, in the page's window. */
  y: number
  selection: { text: string; start: number; end: number }
}

/** A picture that was pasted or dropped, as a data address. */
export type ReceivedImage = { name: string; type: string; uri: string }

/** A key that the editor leaves to the app, as its event says. */
export type ForwardedKey = Pick<
  KeyboardEventInit,
  'key' | 'code' | 'ctrlKey' | 'metaKey' | 'altKey' | 'shiftKey'
>

/** Letters of one word may come from several frames. The time of the first, in milliseconds since 1970, orders them. */
export type TypedText = { text: string; at: number }

/** Where the line of the caret begins and ends, from the top of the text. */
export type CaretLine = { top: number; bottom: number }

export type BridgeEvents = {
  onEditorReady: undefined
  onChangeContent: EditorContent
  onChangeHeight: { height: number }
  onChangeCursorPosition: CursorReport
  onFocus: { plainText: string }
  onBlur: undefined
  /** With the text in a browser: elsewhere the app reads the device's clipboard. */
  onPaste: { text?: string }
  onChangeCodeLanguage: string
  onRequestCopyToClipboard: string
  /**
   * Dropped or, in a browser, pasted: elsewhere the app takes pictures from the device's clipboard. None when other
   * files were dropped.
   */
  onReceiveImages: ReceivedImage[]
  /** In browsers and on Android: iPhones hand keys to the app by themselves. */
  onForwardKey: ForwardedKey
  /** Only in a browser: what was typed while the focus was on its way to another field. */
  onTypeAhead: TypedText
  /** Only in a browser, which scrolls no further than its frame when the caret leaves the screen. */
  onRevealCaret: CaretLine
}

export type BridgeEvent = {
  [Name in keyof BridgeEvents]: { type: 'EVENT'; event: Name; data: BridgeEvents[Name] }
}[keyof BridgeEvents]

/** What the editor page tells the app. */
export type BridgeMessage =
  BridgeEvent | { type: 'MESSAGE'; data: { state?: ToolbarState } } | { type: 'CONSOLE'; data: unknown }
