import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { FRAME_STYLE } from '@core/Platform/WebPage/frameStyle'
import {
  type CSSProperties,
  type KeyboardEvent as KeyPress,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import type { BridgeMessage, CaretLine, ForwardedKey, TypedText } from '../../Messages/BridgeMessage'
import type { EditorAction } from '../../Messages/EditorAction'
import { checkIsLetter } from '../../Page/checkIsLetter'
import { debounce } from '../../Page/debounce'
import type { EditorWebView as Contract } from './types'

const FILL = { height: '100%' } as const
/** Free room between the caret's line and the edge that it is scrolled to. */
const CARET_MARGIN = Spacing.Six

/** Letters typed while the focus moves between fields are collected for this long, then go to the focused one. */
const FOCUS_MOVE_MS = 100

const post = (frame: HTMLIFrameElement, action: EditorAction) =>
  frame.contentWindow?.postMessage(JSON.stringify(action), '*')

/** A key that was pressed inside the frame acts as if it had been pressed on it. */
function pressKey(frame: HTMLIFrameElement, key: ForwardedKey) {
  frame.dispatchEvent(new KeyboardEvent('keydown', { ...key, bubbles: true, cancelable: true }))
  if (key.key !== 'Enter' && key.key !== 'Tab') return
  // When the key has not moved the focus to another field, typing goes on here.
  setTimeout(() => {
    if (document.activeElement === frame) post(frame, { actionType: 'EVENT', eventType: 'resumeTyping' })
  })
}

let typedAhead: TypedText[] = []

/** With a dialog open, no text has the focus and the letters are dropped. */
function giveTypedAhead() {
  const target = document.activeElement
  const data = typedAhead
    .sort((one, other) => one.at - other.at)
    .map(({ text }) => text)
    .join('')
  typedAhead = []
  if (!data || !(target instanceof HTMLIFrameElement)) return
  post(target, { actionType: 'EVENT', eventType: 'typeAhead', data })
}
const scheduleTypedAhead = debounce(giveTypedAhead, FOCUS_MOVE_MS)

/** Takes letters from every field: during a move the browser may give them to the old one or the new one. */
function typeAhead(typed: TypedText) {
  typedAhead.push(typed)
  scheduleTypedAhead()
}

/** When a field has last got the focus from the app, in milliseconds since 1970. */
let movedAt = 0

/**
 * When a script has moved the focus, Chrome keeps naming that frame after the user clicks into another one. A closing
 * sheet would then return the focus to the wrong field. While the app is busy, a field's report may come only after the
 * user has gone on to the next one, which keeps the focus.
 */
function claimFocus(frame: HTMLIFrameElement, at: number) {
  const holder = document.activeElement
  const isElsewhere = holder !== frame && holder instanceof HTMLIFrameElement
  if (isElsewhere && at > movedAt) frame.focus({ preventScroll: true })
}

/** While the focus is on its way into the frame, a letter may reach the frame's element instead. */
function takeLetter(event: KeyPress) {
  // Keys that the frame forwards have written their letters there.
  if (!event.isTrusted || !checkIsLetter(event)) return
  // Taken with keydown, since in Safari no keypress may follow. Elsewhere it would add the letter again.
  event.preventDefault()
  typeAhead({ text: event.key, at: performance.timeOrigin + event.timeStamp })
}

/** Lies over the caret's line: a page can't scroll to a place inside a frame. */
const getMarkerStyle = ({ top, bottom }: CaretLine): CSSProperties => ({
  position: 'absolute',
  top,
  height: bottom - top,
  scrollMarginBlock: CARET_MARGIN,
  pointerEvents: 'none',
})

/** The closest scroll view around the editor. */
function findScroller(element: Element): Element {
  const parent = element.parentElement
  if (!parent) return element
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : findScroller(parent)
}

export const EditorWebView: Contract = ({
  ref,
  html,
  title,
  loadingView,
  onMessage,
  onLoadEnd,
  onLayout,
}) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const caretMarker = useRef<HTMLDivElement>(null)
  const [loadedHtml, setLoadedHtml] = useState<string>()
  const [caretLine, setCaretLine] = useState<CaretLine>()
  useImperativeHandle(ref, () => ({
    postMessage: text => frame.current?.contentWindow?.postMessage(text, '*'),
    requestFocus: () => frame.current?.focus(),
  }))

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (!frame.current || source !== frame.current.contentWindow) return
      const message: BridgeMessage = JSON.parse(data)
      if (message.type === 'EVENT') {
        if (message.event === 'onForwardKey') return pressKey(frame.current, message.data)
        if (message.event === 'onTypeAhead') return typeAhead(message.data)
        if (message.event === 'onRevealCaret') return setCaretLine(message.data)
        if (message.event === 'onFocus') {
          claimFocus(frame.current, message.data.at)
          giveTypedAhead()
        }
      }
      onMessage(message)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [onMessage])

  useEffect(() => {
    const marker = caretMarker.current
    if (!caretLine || !marker) return
    const reveal = () => marker.scrollIntoView({ block: 'nearest' })
    reveal()
    // A second row of the toolbar or a phone's keyboard would cover the line that is being written.
    const observer = new ResizeObserver(() => document.activeElement === frame.current && reveal())
    observer.observe(findScroller(marker))
    return () => observer.disconnect()
  }, [caretLine])

  return (
    <View style={FILL} onLayout={onLayout}>
      <iframe
        ref={frame}
        onKeyDown={takeLetter}
        onKeyPress={takeLetter}
        onFocus={() => {
          movedAt = performance.timeOrigin + performance.now()
        }}
        title={title}
        sandbox="allow-scripts"
        srcDoc={html}
        style={FRAME_STYLE}
        onLoad={() => {
          setLoadedHtml(html)
          onLoadEnd()
        }}
      />
      {caretLine && <div ref={caretMarker} style={getMarkerStyle(caretLine)} />}
      {loadedHtml !== html && loadingView}
    </View>
  )
}
