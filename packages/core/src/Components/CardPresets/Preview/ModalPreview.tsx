import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectIsFullCardPresetPreviewVisible } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useFullCardPresetPreview } from '../hooks/useFullCardPresetPreview'
import { PreviewContent } from './PreviewContent'

/** The sample card in the size that it has in study. */
export function ModalPreview() {
  const isVisible = useAppSelector(selectIsFullCardPresetPreviewVisible)
  const { hideFullCardPresetPreview } = useFullCardPresetPreview()
  return (
    <Modal
      isVisible={isVisible}
      backdropOpacity={0}
      onBackButtonPress={hideFullCardPresetPreview}
      onSwipeComplete={hideFullCardPresetPreview}
      accessibilityLabel={CoreI18n.t('CardStyle_title')}
    >
      <PreviewContent
        closeButton={
          <CloseButton
            type="secondaryLight"
            size="large"
            accessibilityLabel="close"
            shortcutType={ShortcutType.Close}
            onPress={hideFullCardPresetPreview}
          />
        }
      />
    </Modal>
  )
}
