import type { FrameProcess as FrameProcessContract } from './types'

/** Nested like the stage of the cards: a frame without an origin inside another one. */
const PAGE = '<iframe sandbox="allow-scripts" srcdoc=" "></iframe>'

export const FrameProcess: FrameProcessContract = () => (
  <iframe
    aria-hidden
    inert
    tabIndex={-1}
    title="FrameProcess"
    sandbox="allow-scripts"
    srcDoc={PAGE}
    style={{ position: 'absolute', width: 0, height: 0, border: 0 }}
  />
)
