import { PAGE_HIDDEN, PAGE_LOADED, PAGE_SETTLED, PAGE_SHOWN } from './signals'

/** Milliseconds until a page is shown even if it is still loading. */
const LONGEST_WAIT = 1000

type PageFrameOptions = {
  /** A quiet document runs without the card's scripts. */
  createDocument: (isQuiet: boolean) => string
  isQuiet: boolean
  onSettled: () => void
}

/** A card page in a frame without an origin, out of sight until `show`. */
export class PageFrame {
  isSettled = false
  private isVisible = false
  private isQuiet: boolean
  private lossTimer = 0
  private isLoadConfirmed = false
  private readonly element = document.createElement('iframe')

  constructor(private readonly options: PageFrameOptions) {
    this.element.setAttribute('sandbox', 'allow-scripts')
    // Without the second right, Chrome 158 and later keep the keyboard from a field that a script of the card focuses.
    this.element.allow = 'autoplay; focus-without-user-activation'
    this.element.setAttribute('role', 'presentation')
    this.isQuiet = options.isQuiet
    this.element.srcdoc = options.createDocument(this.isQuiet)
    this.element.addEventListener('load', () => this.checkIsLost())
    this.setVisible(false)
    document.body.append(this.element)
    window.setTimeout(() => this.settle(), LONGEST_WAIT)
  }

  checkIsSource(source: MessageEventSource | null) {
    return source !== null && source === this.element.contentWindow
  }

  /** Handles the signals of the frame's script. False for a message to the app, which the stage passes on. */
  receive(signal: unknown) {
    if (signal === PAGE_LOADED) this.confirmLoad()
    else if (signal === PAGE_SETTLED) this.settle()
    else return false
    return true
  }

  post(message: string) {
    this.element.contentWindow?.postMessage(message, '*')
  }

  show() {
    this.setVisible(true)
    this.post(PAGE_SHOWN)
  }

  checkHasKeyboard() {
    return document.activeElement === this.element
  }

  focus() {
    this.element.focus()
  }

  hide() {
    this.setVisible(false)
    this.post(PAGE_HIDDEN)
  }

  remove() {
    window.clearTimeout(this.lossTimer)
    this.element.remove()
  }

  /** Waiting pages are transparent, not hidden: the browser paints them ahead, so that they appear without delay. */
  private setVisible(isVisible: boolean) {
    this.isVisible = isVisible
    this.element.style.opacity = isVisible ? '1' : '0'
    this.element.style.pointerEvents = isVisible ? 'auto' : 'none'
    this.element.inert = !isVisible
  }

  private confirmLoad() {
    this.isLoadConfirmed = this.lossTimer === 0
    window.clearTimeout(this.lossTimer)
    this.lossTimer = 0
  }

  private settle() {
    // The page may have become visible before its script listened for messages.
    if (this.isVisible) this.post(PAGE_SHOWN)
    if (this.isSettled) return
    this.isSettled = true
    this.options.onSettled()
  }

  /**
   * When a script of the card tries to navigate, the browser blocks it and loads an empty page in place of the card.
   * The card is then loaded again without its scripts. Our own page always reports before the browser's "load" event,
   * but that message may arrive a moment after it.
   */
  private checkIsLost() {
    if (this.isQuiet) return
    window.clearTimeout(this.lossTimer)
    if (this.isLoadConfirmed) {
      this.isLoadConfirmed = false
      return
    }
    this.lossTimer = window.setTimeout(() => {
      this.isQuiet = true
      this.element.srcdoc = this.options.createDocument(true)
    }, LONGEST_WAIT)
  }
}
