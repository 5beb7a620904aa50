import { createContext } from 'react'

/** False while the surrounding modal closes. Its content gets no new props by then. */
export const ModalVisibilityContext = createContext(true)
