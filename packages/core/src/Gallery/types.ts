import type { ReactNode } from 'react'

type GalleryState = {
  name: string
  /** Rendered as a component, so it may use hooks. */
  render: () => ReactNode
}

/** The type of `page`, which each `Thing.gallery.tsx` exports. */
export type GalleryPage = {
  title: string
  states: GalleryState[]
}
