import type { Untranslated as Contract } from './types'

/** The views of React Native have no such attribute. This element has no box, so the layout stays as it is. */
export const Untranslated: Contract = ({ children }) => (
  <div translate="no" style={{ display: 'contents' }}>
    {children}
  </div>
)
