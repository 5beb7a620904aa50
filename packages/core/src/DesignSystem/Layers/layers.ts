import { DismissKey } from '@core/Platform/DismissKey'
import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import type { FocusHolder } from '@core/Platform/KeyboardFocus/types'
import type { RefObject } from 'react'
import type { View } from 'react-native'

/** From the lowest: an alert stays on top of a sheet that opens later. */
export enum LayerLevel {
  modal,
  popover,
  alert,
}

export type Layer = {
  level: LayerLevel
  /** Does nothing for a layer that must stay open. */
  requestClose: () => void
  viewRef: RefObject<View | null>
  /** What had the focus before the layer opened. */
  opener: FocusHolder | null
}

/** All that lies over the screens now, from bottom to top. */
let layers: readonly Layer[] = []
let stopListening: (() => void) | undefined
const watchers = new Set<() => void>()

function setLayers(next: readonly Layer[]) {
  layers = next
  for (const watcher of watchers) watcher()
}

/** Calls back whenever a layer opens or closes. Returns how to stop. */
export function watchLayers(onChange: () => void) {
  watchers.add(onChange)
  return () => watchers.delete(onChange)
}

/** Whether nothing lies over the layer with this view, or over the screens for null. */
export const checkIsOnTop = (viewRef: Layer['viewRef'] | null) => (layers.at(-1)?.viewRef ?? null) === viewRef

/** Only the top layer answers: those beneath it, and the screen, must not notice the key. */
const closeTop = () => layers.at(-1)?.requestClose()

export function openLayer(layer: Layer) {
  const above = layers.findIndex(other => other.level > layer.level)
  setLayers(above < 0 ? [...layers, layer] : layers.toSpliced(above, 0, layer))
  // Listening anew puts the layers before the back handlers of screens that came later.
  stopListening?.()
  stopListening = DismissKey.listen(closeTop)
}

/** What had the focus in a closed layer goes with it: the next one returns the focus to where that had it from. */
function passOpener(view: View | null, { opener }: Layer, next: Layer) {
  if (view && next.opener?.isInside(view)) next.opener = opener
}

/** Gives the focus back to where it was, or leaves it to the layer above to do so later. */
export function closeLayer(layer: Layer) {
  // A menu is gone at once: later there is no telling that the sheet was opened from it.
  const view = layer.viewRef.current
  const above = layers[layers.indexOf(layer) + 1]
  setLayers(layers.filter(other => other !== layer))
  if (layers.length === 0) {
    stopListening?.()
    stopListening = undefined
  }

  if (above) return passOpener(view, layer, above)
  // Once React is through: it gives the focus back to what had it before its own changes.
  queueMicrotask(() => {
    const top = layers.at(-1)
    // It may have opened just as this one closed.
    if (top) passOpener(view, layer, top)
    const viewBelow = top?.viewRef.current
    // A sheet that opened as this layer closed may have given the focus to its field.
    if (viewBelow && KeyboardFocus.getHolder()?.isInside(viewBelow)) return
    // On a slow device the user is further on by now, in the next screen's field.
    const holder = KeyboardFocus.getHolder()
    const isLeft =
      holder === null || (layer.viewRef.current !== null && holder.isInside(layer.viewRef.current))
    if (isLeft) layer.opener?.focus()
    // The opener may be gone with the layer that it stood in.
    if (viewBelow) KeyboardFocus.enter(viewBelow)
  })
}
