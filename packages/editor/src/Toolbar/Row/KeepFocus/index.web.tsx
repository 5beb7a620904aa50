import type { KeepFocus as Contract } from './types'

const STYLE = { display: 'contents' } as const

export const KeepFocus: Contract = ({ children }) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: it takes no presses, only the focus change from them
  <div style={STYLE} onMouseDown={event => event.preventDefault()}>
    {children}
  </div>
)
