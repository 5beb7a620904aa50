import { type ComponentType, isValidElement, type ReactElement } from 'react'

export type ListEnd = ComponentType | ReactElement | null | undefined

/** A header or footer, given as an element or as a component without properties. */
export function renderListEnd(End: ListEnd) {
  return isValidElement(End) || !End ? End : <End />
}
