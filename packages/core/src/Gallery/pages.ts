import type { GalleryPage } from './types'

/**
 * Every page of the gallery, by its address: one line for each `Thing.gallery.tsx`. Each loads on
 * its own, so that one broken component leaves the others to look at.
 */
export const GALLERY_PAGES: Record<string, () => Promise<{ page: GalleryPage }>> = {
  ActionsPopup: () => import('@core/Components/Common/ActionsPopup/ActionsPopup.gallery'),
  AdvancedFlatList: () => import('@core/Components/Common/AdvancedFlatList/AdvancedFlatList.gallery'),
  Alert: () => import('@core/DesignSystem/Alert/Alert.gallery'),
  Banner: () => import('@core/Components/Common/Banner/Banner.gallery'),
  BorderedCell: () => import('@core/Components/Common/BorderedCell/BorderedCell.gallery'),
  Buttons: () => import('@core/DesignSystem/Buttons/Buttons.gallery'),
  CardHeader: () => import('@core/Components/Common/CardHeader/CardHeader.gallery'),
  Cell: () => import('@core/Components/Common/Cell/Cell.gallery'),
  ConfettiView: () => import('@core/Components/Common/ConfettiView/ConfettiView.gallery'),
  CopyableField: () => import('@core/Components/Common/CopyableField/CopyableField.gallery'),
  ExplanationTooltip: () => import('@core/Components/Common/ExplanationTooltip/ExplanationTooltip.gallery'),
  FullScreenBulletin: () => import('@core/Components/Common/FullScreenBulletin/FullScreenBulletin.gallery'),
  GradientBanner: () => import('@core/Components/Common/GradientBanner/GradientBanner.gallery'),
  GroupedSectionView: () => import('@core/Components/Common/GroupedSectionView/GroupedSectionView.gallery'),
  Icons: () => import('@core/DesignSystem/Icons/Icons.gallery'),
  InputBulletin: () => import('@core/Components/Common/InputBulletin/InputBulletin.gallery'),
  Loaders: () => import('@core/DesignSystem/Loaders/Loaders.gallery'),
  LoadingError: () => import('@core/Components/Common/LoadingError/LoadingError.gallery'),
  Modal: () => import('@core/DesignSystem/Modal/Modal.gallery'),
  NavigationBar: () => import('@core/Components/Common/NavigationBar/NavigationBar.gallery'),
  OwnedBy: () => import('@core/Components/Common/OwnedBy/OwnedBy.gallery'),
  PageControl: () => import('@core/Components/Common/PageControl/PageControl.gallery'),
  PopupAtPoint: () => import('@core/Components/Common/PopupAtPoint/PopupAtPoint.gallery'),
  ProgressLineBar: () => import('@core/Components/Common/ProgressLineBar/ProgressLineBar.gallery'),
  RadioGroup: () => import('@core/Components/Common/RadioGroup/RadioGroup.gallery'),
  SearchBar: () => import('@core/Components/Common/SearchBar/SearchBar.gallery'),
  SelectableCell: () => import('@core/Components/Common/SelectableCell/SelectableCell.gallery'),
  SelectionList: () => import('@core/Components/Common/SelectionList/SelectionList.gallery'),
  ShortcutTooltip: () => import('@core/DesignSystem/ShortcutTooltip/ShortcutTooltip.gallery'),
  Skeleton: () => import('@core/Components/Common/Skeleton/Skeleton.gallery'),
  Switch: () => import('@core/Components/Common/Switch/Switch.gallery'),
  Toast: () => import('@core/Components/Common/Toast/Toast.gallery'),
  UnreadIndicator: () => import('@core/Components/Common/UnreadIndicator/UnreadIndicator.gallery'),
  TextInput: () => import('@core/DesignSystem/TextInput/TextInput.gallery'),
  KeyboardShortcuts: () => import('@core/DesignSystem/KeyboardShortcuts/KeyboardShortcuts.gallery'),
}
