import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { focusElement, getFocusMoveTime } from '@core/Platform/KeyboardFocus/focusElement'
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
import type { BridgeMessage, CaretLine, ForwardedKey, TypedAhead } from '../../Messages/BridgeMessage'
import type { EditorAction } from '../../Messages/EditorAction'
import { checkIsTyped } from '../../Page/checkIsTyped'
import { describeKey } from '../../Page/describeKey'
import type { EditorWebView as Contract } from './types'

const FILL = { height: '100%' } as const
/** Free room between the caret's line and the edge that it is scrolled to. */
const CARET_MARGIN = Spacing.Six

const post = (frame: HTMLIFrameElement, action: EditorAction) =>
  frame.contentWindow?.postMessage(JSON.stringify(action), '*')

const resumeTyping = (frame: HTMLIFrameElement) =>
  post(frame, { actionType: 'EVENT', eventType: 'resumeTyping' })

/** A key that was pressed inside the frame acts as if it had been pressed on it. */
function pressKey(frame: HTMLIFrameElement, key: ForwardedKey) {
  const holder = document.activeElement
  frame.dispatchEvent(new KeyboardEvent('keydown', { ...key, bubbles: true, cancelable: true }))
  if (key.key !== 'Enter' && key.key !== 'Tab') return
  // When the key has not moved the focus to another field, typing goes on here.
  setTimeout(() => {
    if (document.activeElement === holder) resumeTyping(frame)
  })
}

/** Keys typed while the focus moves go to where it is now. With a dialog open, no text has it and they are dropped. */
function typeAhead(data: TypedAhead[]) {
  const target = document.activeElement
  if (target instanceof HTMLIFrameElement) post(target, { actionType: 'EVENT', eventType: 'typeAhead', data })
}

/**
 * When a script has moved the focus, Safari keeps naming that frame after the user goes into another one. Tab and closing
 * sheets would then lead to the wrong field. A report that comes after the app has moved the focus on is too late.
 */
function claimFocus(frame: HTMLIFrameElement, at: number) {
  const holder = document.activeElement
  const isElsewhere = holder !== frame && holder instanceof HTMLIFrameElement
  if (isElsewhere && at > getFocusMoveTime()) focusElement(frame, { preventScroll: true })
}

/** On a slow computer, Safari may give the first key to the frame's element instead of the field in it. */
function takeKey(event: KeyPress) {
  // Keys that the frame forwards are not the user's own.
  if (!event.isTrusted || !checkIsTyped(event)) return
  event.preventDefault()
  typeAhead([describeKey(event)])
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
    requestFocus: () => frame.current && focusElement(frame.current),
  }))

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (!frame.current || source !== frame.current.contentWindow) return
      const message: BridgeMessage = JSON.parse(data)
      if (message.type === 'EVENT') {
        if (message.event === 'onForwardKey') return pressKey(frame.current, message.data)
        if (message.event === 'onTypeAhead') return typeAhead(message.data)
        if (message.event === 'onRevealCaret') return setCaretLine(message.data)
        if (message.event === 'onAwaitTyping') {
          claimFocus(frame.current, message.data.at)
          return resumeTyping(frame.current)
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
        onKeyDown={takeKey}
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
