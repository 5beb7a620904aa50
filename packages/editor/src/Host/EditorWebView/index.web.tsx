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

/** A letter can be quicker than the news of where the focus has gone. What is typed there meanwhile stays behind it. */
const FOCUS_MOVE_MS = 100

const post = (frame: HTMLIFrameElement, action: EditorAction) =>
  frame.contentWindow?.postMessage(JSON.stringify(action), '*')

/** A key that was pressed inside the frame acts as if it had been pressed on it. */
function pressKey(frame: HTMLIFrameElement, key: ForwardedKey) {
  frame.dispatchEvent(new KeyboardEvent('keydown', { ...key, bubbles: true, cancelable: true }))
  if (key.key !== 'Enter' && key.key !== 'Tab') return
  // A saved note gives the focus to the first field of the next one, with a delay of its own.
  setTimeout(() => {
    if (document.activeElement === frame) post(frame, { actionType: 'EVENT', eventType: 'resumeTyping' })
  })
}

let typedAhead: TypedText[] = []

/** Into the text that has the focus. Behind a dialog there is none. */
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

/** The text that tells of a letter may have lost the focus, or get the letter before it hears of its focus. */
function typeAhead(typed: TypedText) {
  typedAhead.push(typed)
  scheduleTypedAhead()
}

/**
 * After a focus that was given by script, Chrome goes on naming that frame when the user clicks into another one. The
 * focus would return to the wrong field from a sheet.
 */
function claimFocus(frame: HTMLIFrameElement) {
  const holder = document.activeElement
  if (holder !== frame && holder instanceof HTMLIFrameElement) frame.focus({ preventScroll: true })
}

/** While the focus is on its way into the frame, a letter may reach the frame's element instead. */
function takeLetter(event: KeyPress) {
  if (checkIsLetter(event)) typeAhead({ text: event.key, at: performance.timeOrigin + event.timeStamp })
}

/** Lies over the caret's line, since one can't scroll to anything inside the frame. */
const getMarkerStyle = ({ top, bottom }: CaretLine): CSSProperties => ({
  position: 'absolute',
  top,
  height: bottom - top,
  scrollMarginBlock: CARET_MARGIN,
  pointerEvents: 'none',
})

/** What scrolls the editor, as one of several fields of a screen. */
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
          claimFocus(frame.current)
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
        onKeyPress={takeLetter}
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
