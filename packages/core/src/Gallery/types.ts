import type { ReactNode } from 'react'

type GalleryState = {
  name: string
  /** Rendered as a component of its own, so hooks may be used in it. */
  render: () => ReactNode
}

/** What stands in a `Thing.gallery.tsx` beside its component, exported as `page`. */
export type GalleryPage = {
  title: string
  states: GalleryState[]
}
