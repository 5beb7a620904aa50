import type { GalleryPage } from './types'

/**
 * Every page of the gallery, by its address: one line for each `Thing.gallery.tsx`. Each loads on
 * its own, so that one broken component leaves the others to look at.
 */
export const GALLERY_PAGES: Record<string, () => Promise<{ page: GalleryPage }>> = {
  GroupedSectionView: () => import('@core/Components/Common/GroupedSectionView/GroupedSectionView.gallery'),
  PageControl: () => import('@core/Components/Common/PageControl/PageControl.gallery'),
  ProgressLineBar: () => import('@core/Components/Common/ProgressLineBar/ProgressLineBar.gallery'),
  Skeleton: () => import('@core/Components/Common/Skeleton/Skeleton.gallery'),
  UnreadIndicator: () => import('@core/Components/Common/UnreadIndicator/UnreadIndicator.gallery'),
  Icons: () => import('@core/DesignSystem/Icons/Icons.gallery'),
  Modal: () => import('@core/DesignSystem/Modal/Modal.gallery'),
  Loaders: () => import('@core/DesignSystem/Loaders/Loaders.gallery'),
  Buttons: () => import('@core/DesignSystem/Buttons/Buttons.gallery'),
}
