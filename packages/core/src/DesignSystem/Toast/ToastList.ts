import type { ToastCloseReason, ToastData } from './Toast'

type ToastEntry = {
  /** While an older toast is leaving, a new one may have the same id; the key tells them apart. */
  readonly key: number
  readonly id: string
  readonly data: ToastData
  /** Set while the toast is closing. */
  readonly closeReason?: ToastCloseReason
}

/** The visible toasts, newest last. Toasts never wait for each other. */
export class ToastList {
  private entries: readonly ToastEntry[] = []
  private lastKey = 0
  private listeners = new Set<() => void>()

  /** `onShown` is called for each toast that is really shown. */
  constructor(private onShown: () => void) {}

  getEntries = () => this.entries

  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => {
      this.listeners.delete(listener)
    }
  }

  show = (data: ToastData) => {
    const key = ++this.lastKey
    const id = data.id ?? `toast_${key}`
    const sameID = this.entries.filter(entry => entry.id === id)
    if (sameID.some(entry => entry.data.timeout === null)) return

    for (const entry of sameID) this.close(entry.key, 'duplicate')
    this.change([...this.entries, { key, id, data }])
    this.onShown()
  }

  /** Starts the closing animation. A second call removes the toast at once and keeps the first reason. */
  close = (key: number, closeReason: ToastCloseReason) => {
    const entry = this.entries.find(other => other.key === key)
    if (entry?.closeReason) this.finish(key)
    else this.change(this.entries.map(other => (other === entry ? { ...other, closeReason } : other)))
  }

  /** Called when the closing animation has ended. */
  finish = (key: number) => this.remove(entry => entry.key === key)

  hide = (id: string) => this.remove(entry => entry.id === id, 'manual')

  private remove(check: (entry: ToastEntry) => boolean, reason?: ToastCloseReason) {
    const removed = this.entries.filter(check)
    if (removed.length === 0) return
    this.change(this.entries.filter(entry => !removed.includes(entry)))
    for (const { data, closeReason } of removed) data.onClose?.(reason ?? closeReason ?? 'manual')
  }

  private change(entries: readonly ToastEntry[]) {
    this.entries = entries
    for (const listener of this.listeners) listener()
  }
}
