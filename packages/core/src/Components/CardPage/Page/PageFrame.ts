import { PAGE_HIDDEN, PAGE_LOADED, PAGE_SETTLED, PAGE_SHOWN } from './signals'

/** After that a page is shown as far as it has come. */
const LONGEST_WAIT = 1000

type PageFrameOptions = {
  /** A quiet document runs no script of the card. */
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
    this.element.allow = 'autoplay'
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

  /** A page out of sight is drawn all the same: one that is hidden would be painted when it is needed. */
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
    // It may have been shown before it could listen.
    if (this.isVisible) this.post(PAGE_SHOWN)
    if (this.isSettled) return
    this.isSettled = true
    this.options.onSettled()
  }

  /**
   * A script of the card that wants to go elsewhere gets nowhere, but the browser puts an empty page in the
   * card's place. Then the card comes back without its scripts. However slow our own page is, it has said that it is
   * there before the browser calls it loaded: only the way of that word may take a moment.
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
