import { createElement, type PointerEvent, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { FOLLOWS_FINGERS } from '../browserTouch'
import { Drawing, getStrokePath, type Stroke } from './Drawing'
import { type DrawingSurface as Contract, type DrawingSurfaceProps, PAPER } from './types'

/** The picture may be shown on denser screens than this one. */
const LOWEST_DENSITY = 2
const BASE64_PREFIX = /^data:[^,]*,/

const getDensity = () => Math.max(window.devicePixelRatio, LOWEST_DENSITY)

function paint(context: CanvasRenderingContext2D, { brush, points }: Stroke) {
  context.globalAlpha = brush.opacity
  context.strokeStyle = brush.color
  context.lineWidth = brush.width
  context.lineCap = 'round'
  context.lineJoin = 'round'
  context.stroke(new Path2D(getStrokePath(points)))
}

function repaint(canvas: HTMLCanvasElement, strokes: readonly Stroke[]) {
  const context = canvas.getContext('2d')
  if (!context) return
  const density = getDensity()
  context.setTransform(1, 0, 0, 1, 0, 0)
  context.clearRect(0, 0, canvas.width, canvas.height)
  context.setTransform(density, 0, 0, density, 0, 0)
  for (const stroke of strokes) paint(context, stroke)
}

/** Two layers: finished strokes are painted once, and the current one with each frame. */
function CanvasSurface({ ref, brush, onHistoryChange, style }: DrawingSurfaceProps) {
  const [drawing] = useState(() => new Drawing())
  const finishedRef = useRef<HTMLCanvasElement>(null)
  const currentRef = useRef<HTMLCanvasElement>(null)
  const current = useRef<{ pointerId: number; isPen: boolean; stroke: Stroke; frame?: number }>(undefined)

  const showFinished = () => {
    if (finishedRef.current) repaint(finishedRef.current, drawing.strokes)
  }
  const showCurrent = () => {
    if (currentRef.current) repaint(currentRef.current, current.current ? [current.current.stroke] : [])
  }

  const change = (step: () => void) => {
    step()
    showFinished()
    onHistoryChange(drawing.history)
  }

  useImperativeHandle(ref, () => ({
    undo: () => change(() => drawing.undo()),
    redo: () => change(() => drawing.redo()),
    async takePicture() {
      const picture = document.createElement('canvas')
      picture.width = finishedRef.current?.width ?? 0
      picture.height = finishedRef.current?.height ?? 0
      const context = picture.getContext('2d')
      if (!context || !finishedRef.current) throw new Error('This browser cannot draw')
      context.fillStyle = PAPER
      context.fillRect(0, 0, picture.width, picture.height)
      context.drawImage(finishedRef.current, 0, 0)
      return picture.toDataURL('image/png').replace(BASE64_PREFIX, '')
    },
  }))

  useEffect(() => {
    const layers = [finishedRef.current, currentRef.current].filter(layer => layer !== null)
    const fit = () => {
      for (const layer of layers) {
        layer.width = Math.round(layer.clientWidth * getDensity())
        layer.height = Math.round(layer.clientHeight * getDensity())
      }
      if (finishedRef.current) repaint(finishedRef.current, drawing.strokes)
    }
    const observer = new ResizeObserver(fit)
    if (finishedRef.current) observer.observe(finishedRef.current)
    return () => observer.disconnect()
  }, [drawing])

  const getPoint = (event: { clientX: number; clientY: number }) => {
    const frame = currentRef.current?.getBoundingClientRect()
    return { x: event.clientX - (frame?.left ?? 0), y: event.clientY - (frame?.top ?? 0) }
  }

  const begin = (event: PointerEvent<HTMLCanvasElement>) => {
    const { pointerId } = event
    const isPen = event.pointerType === 'pen'
    // A second finger draws nothing. A pen takes the place of the palm, which often reaches the paper first.
    const isFree = !current.current || (isPen && !current.current.isPen)
    if (!isFree || event.button !== 0) return
    event.currentTarget.setPointerCapture(pointerId)
    current.current = { pointerId, isPen, stroke: { brush, points: [getPoint(event)] } }
    showCurrent()
  }

  const draw = (event: PointerEvent<HTMLCanvasElement>) => {
    const active = current.current
    if (active?.pointerId !== event.pointerId) return
    // Browsers report once per frame; the positions in between keep fast curves smooth.
    const steps = event.nativeEvent.getCoalescedEvents?.() ?? []
    for (const step of steps.length > 0 ? steps : [event]) active.stroke.points.push(getPoint(step))
    active.frame ??= requestAnimationFrame(() => {
      active.frame = undefined
      if (current.current === active) showCurrent()
    })
  }

  const end = (event: PointerEvent<HTMLCanvasElement>) => {
    const active = current.current
    if (active?.pointerId !== event.pointerId) return
    current.current = undefined
    // The device takes the palm's touch back when the pen comes near.
    if (event.type !== 'pointercancel') change(() => drawing.add(active.stroke))
    showCurrent()
  }

  const layerStyle = StyleSheet.flatten([styles.layer, style])
  return (
    <div style={{ position: 'relative', flex: 1, backgroundColor: PAPER, overflow: 'hidden' }}>
      {createElement('canvas', { ref: finishedRef, style: layerStyle })}
      {createElement('canvas', {
        ref: currentRef,
        'data-testid': 'drawing_surface',
        style: { ...layerStyle, ...FOLLOWS_FINGERS, cursor: 'crosshair' },
        onPointerDown: begin,
        onPointerMove: draw,
        onPointerUp: end,
        onPointerCancel: end,
      })}
    </div>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
})

export const HAS_OWN_TOOLS: boolean = false

export const DrawingSurface = CanvasSurface satisfies Contract
