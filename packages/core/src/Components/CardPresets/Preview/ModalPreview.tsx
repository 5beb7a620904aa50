import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectIsFullCardPresetPreviewVisible } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { StyleSheet, View } from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import { useFullCardPresetPreview } from '../hooks/useFullCardPresetPreview'
import { PreviewContent } from './PreviewContent'

/** The sample card as large as in study. */
export function ModalPreview() {
  const styles = useStylesArgs(createStyles, [useSafeAreaInsets()])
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
      <View style={styles.content}>
        <PreviewContent />
        <CloseButton
          type="secondaryLight"
          size="large"
          accessibilityLabel="close"
          spokenName={CoreI18n.t('Common_Close')}
          shortcutType={ShortcutType.Close}
          containerStyle={styles.close}
          onPress={hideFullCardPresetPreview}
        />
      </View>
    </Modal>
  )
}

const createStyles =
  (insets: EdgeInsets) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      content: { flex: 1, paddingTop: insets.top, backgroundColor: colors.system.background },
      close: { position: 'absolute', left: Spacing.Six, bottom: insets.bottom + Spacing.Six },
    })
