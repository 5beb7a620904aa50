const STYLE = {
  display: 'block',
  width: '100%',
  height: '100%',
  border: '0',
  gridArea: '1 / 1',
  // Must match the page inside: otherwise the browser paints a white background.
  colorScheme: 'light',
}

type Listener = { onMessage: (data: string) => void; onLoad?: () => void }

/** Fills its place with a page of the app itself. The page may load before there is a place and a listener. */
export class PageFrame {
  readonly element = document.createElement('iframe')
  private listener: Listener | undefined
  /** What has happened before anything listened. */
  private readonly missed: ((listener: Listener) => void)[] = []

  constructor(html: string, sandbox: string) {
    this.element.setAttribute('sandbox', sandbox)
    // The second right is passed on to the frames of cards, whose answer fields take the keyboard.
    this.element.allow = 'autoplay; focus-without-user-activation'
    Object.assign(this.element.style, STYLE)
    this.element.srcdoc = html
    this.element.addEventListener('load', () => this.tell(({ onLoad }) => onLoad?.()))
    window.addEventListener('message', this.receive)
  }

  listen(listener: Listener) {
    this.listener = listener
    for (const tell of this.missed.splice(0)) tell(listener)
  }

  /** The page stays as it is when it moves from one place to another. */
  moveTo(place: Element) {
    if (this.element.isConnected) place.moveBefore(this.element, null)
    else place.append(this.element)
  }

  post(text: string) {
    this.element.contentWindow?.postMessage(text, '*')
  }

  close() {
    window.removeEventListener('message', this.receive)
    this.element.remove()
  }

  private tell(call: (listener: Listener) => void) {
    if (this.listener) call(this.listener)
    else this.missed.push(call)
  }

  private readonly receive = ({ source, data }: MessageEvent) => {
    if (source && source === this.element.contentWindow) this.tell(({ onMessage }) => onMessage(String(data)))
  }
}
