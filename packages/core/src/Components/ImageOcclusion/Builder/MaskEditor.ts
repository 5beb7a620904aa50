import type { NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import { createStore } from 'zustand/vanilla'
import { DEFAULT_FOCUSED_MASK_ID, IO_MASK_REVEAL_STAGGER_MS } from '../constants'
import { nameMasks } from '../Geometry/createMaskId'
import { sortMasksByRevealOrder } from '../Geometry/revealOrder'
import { checkIsOn, getCenter } from '../Geometry/turns'
import { getNextStep, getPreviousStep, NO_ZOOM, settleZoom } from '../Geometry/zoom'
import type { ImageLayoutData, MaskRect, WorkingMask, Zoom } from '../types'

type BuilderState = {
  masks: readonly WorkingMask[]
  focusedId: string
  isHideAll: boolean
  /** The masks as they will cover the picture: nothing can be changed. */
  isPreviewEnabled: boolean
  /** A browser's hand tool: one pointer moves the picture. */
  isImageMoveActive: boolean
  zoom: Zoom
  /** The mask that is being drawn, in points of the builder. */
  drawnMask: MaskRect | undefined
  /** The focused mask keeps to a quarter turn. */
  isSnapped: boolean
  /** A mask is under the pointer. What it becomes is told at the end. */
  isChanging: boolean
  /** When each mask of a batch appears, in milliseconds. */
  delays: Readonly<Record<string, number>>
}

/** The masks over one picture and how they are looked at, for every way to change them. */
export class MaskEditor {
  readonly store
  private frame = 0
  /** Where the picture is gliding to. */
  private settledZoom: Zoom | undefined

  constructor({ masks, hideAll }: NoteOrCardImageOcclusion) {
    this.store = createStore<BuilderState>(() => ({
      masks: nameMasks(masks),
      focusedId: DEFAULT_FOCUSED_MASK_ID,
      isHideAll: hideAll,
      isPreviewEnabled: false,
      isImageMoveActive: false,
      zoom: NO_ZOOM,
      drawnMask: undefined,
      isSnapped: false,
      isChanging: false,
      delays: {},
    }))
  }

  get state() {
    return this.store.getState()
  }

  /** As it is stored: one card for each mask. */
  getOcclusion(): NoteOrCardImageOcclusion {
    const masks = this.state.masks.map((mask, index) => ({ ...mask, group: index + 1 }))
    return { masks, hideAll: this.state.isHideAll }
  }

  set(changes: Partial<BuilderState>) {
    this.store.setState(changes)
  }

  focus(focusedId: string) {
    this.set({ focusedId })
  }

  blur() {
    this.focus(DEFAULT_FOCUSED_MASK_ID)
  }

  add(mask: WorkingMask) {
    this.set({ masks: [...this.state.masks, mask], focusedId: mask.id })
  }

  /**
   * Those that were found in the picture, but for what is hidden already. They appear one after another. Tells whether
   * there are any.
   */
  addBatch(found: readonly WorkingMask[], picture: ImageLayoutData) {
    const masks = found.filter(mask => !this.state.masks.some(other => checkIsOn(other, getCenter(mask))))
    this.set({
      masks: [...this.state.masks, ...masks],
      focusedId: masks[0]?.id ?? this.state.focusedId,
      delays: getDelays(masks, picture),
    })
    return masks.length > 0
  }

  /** Lets the masks that were there before appear, once it is known where. */
  reveal(picture: ImageLayoutData) {
    this.set({ delays: getDelays(this.state.masks, picture) })
  }

  replace(mask: WorkingMask) {
    this.set({ masks: this.state.masks.map(other => (other.id === mask.id ? mask : other)) })
  }

  remove(id = this.state.focusedId) {
    this.set({ masks: this.state.masks.filter(mask => mask.id !== id) })
  }

  togglePreview() {
    this.set({ isPreviewEnabled: !this.state.isPreviewEnabled })
  }

  toggleImageMove() {
    this.blur()
    this.set({ isImageMoveActive: !this.state.isImageMoveActive })
  }

  zoomIn(layout: ImageLayoutData) {
    this.stop()
    this.settle({ ...this.state.zoom, scale: getNextStep(this.state.zoom.scale) }, layout)
  }

  zoomOut(layout: ImageLayoutData) {
    this.stop()
    this.settle({ ...this.state.zoom, scale: getPreviousStep(this.state.zoom.scale) }, layout)
  }

  /** Glides to the nearest zoom at which the picture covers its frame. */
  settle(wanted: Zoom, layout: ImageLayoutData) {
    this.stop()
    const start = this.state.zoom
    const end = settleZoom(wanted, layout)
    const startedAt = Date.now()
    this.settledZoom = end
    const step = () => {
      const progress = Math.min((Date.now() - startedAt) / SETTLING_MS, 1)
      const eased = 1 - (1 - progress) ** 3
      const mix = (from: number, to: number) => from + (to - from) * eased
      this.set({
        zoom: {
          scale: mix(start.scale, end.scale),
          positionX: mix(start.positionX, end.positionX),
          positionY: mix(start.positionY, end.positionY),
        },
      })
      if (progress < 1) this.frame = requestAnimationFrame(step)
      else this.settledZoom = undefined
    }
    step()
  }

  /** The builder has another size, which the picture must cover still. */
  fit(layout: ImageLayoutData) {
    this.stop()
    this.set({ zoom: settleZoom(this.state.zoom, layout) })
  }

  /** The picture stands where it was gliding to. */
  stop() {
    cancelAnimationFrame(this.frame)
    if (this.settledZoom) this.set({ zoom: this.settledZoom })
    this.settledZoom = undefined
  }
}

const SETTLING_MS = 200

/** A single mask shows at once. */
function getDelays(masks: readonly WorkingMask[], picture: ImageLayoutData) {
  if (masks.length < 2) return {}
  const order = sortMasksByRevealOrder(masks, picture)
  return Object.fromEntries(order.map(({ id }, index) => [id, index * IO_MASK_REVEAL_STAGGER_MS]))
}
