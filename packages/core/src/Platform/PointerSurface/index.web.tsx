import { createElement, type PointerEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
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
    // The pointer stays with the surface when it leaves it, and none of its ways is lost.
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
    style: { touchAction: 'none', userSelect: 'none', ...StyleSheet.flatten(style) },
    onPointerDown: press,
    onPointerMove: move,
    onPointerUp: release,
    onPointerCancel: release,
    // A browser gives a touch beside a button to that button, unless what it has touched takes clicks as well.
    onClick: () => undefined,
  })
}
