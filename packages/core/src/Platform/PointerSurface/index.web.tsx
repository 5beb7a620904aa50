import { createElement, type PointerEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { FOLLOWS_FINGERS } from '../browserTouch'
import type { PointerSurface as Contract, Pointer } from './types'

export const PointerSurface: Contract = ({ onDown, onMove, onUp, getCursor, testID, style }) => {
  const pointers = useRef<Pointer[]>([])

  const read = (event: PointerEvent<HTMLElement>): Pointer => {
    const { left, top } = event.currentTarget.getBoundingClientRect()
    return { id: event.pointerId, x: event.clientX - left, y: event.clientY - top }
  }
  const showCursor = (event: PointerEvent<HTMLElement>) => {
    if (getCursor) event.currentTarget.style.cursor = getCursor(read(event))
  }

  const press = (event: PointerEvent<HTMLElement>) => {
    if (event.button !== 0) return
    // Keeps the pointer's events on the surface, even when it leaves the surface.
    event.currentTarget.setPointerCapture(event.pointerId)
    pointers.current = [...pointers.current, read(event)]
    onDown(pointers.current)
    showCursor(event)
  }
  const move = (event: PointerEvent<HTMLElement>) => {
    if (pointers.current.some(({ id }) => id === event.pointerId)) {
      pointers.current = pointers.current.map(pointer =>
        pointer.id === event.pointerId ? read(event) : pointer,
      )
      onMove(pointers.current)
    }
    showCursor(event)
  }
  const release = (event: PointerEvent<HTMLElement>) => {
    const left = pointers.current.filter(({ id }) => id !== event.pointerId)
    if (left.length === pointers.current.length) return
    pointers.current = left
    onUp(left)
    showCursor(event)
  }

  return createElement('div', {
    'data-testid': testID,
    style: { ...FOLLOWS_FINGERS, ...StyleSheet.flatten(style) },
    onPointerDown: press,
    onPointerMove: move,
    onPointerUp: release,
    onPointerCancel: release,
    // Browsers send a touch near a button to that button, unless the touched element handles clicks too.
    onClick: () => undefined,
  })
}
