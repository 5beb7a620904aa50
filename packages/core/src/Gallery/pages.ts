import type { GalleryPage } from './types'

/**
 * Every page of the gallery, by its address: one line for each `Thing.gallery.tsx`. Each loads on
 * its own, so that one broken component leaves the others to look at.
 */
export const GALLERY_PAGES: Record<string, () => Promise<{ page: GalleryPage }>> = {
  Icons: () => import('@core/DesignSystem/Icons/Icons.gallery'),
}
