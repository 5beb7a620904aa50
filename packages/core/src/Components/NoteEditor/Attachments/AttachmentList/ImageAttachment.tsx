import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ImageOcclusionIcon, ResetIcon, ZoomIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ProgressRing } from '@core/DesignSystem/Loaders/ProgressRing'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Image } from 'expo-image'
import { View } from 'react-native'
import type { NoteOrCardFieldAttachment } from '../fieldAttachments'
import { createStyles } from './createStyles'

type Props = {
  attachment: NoteOrCardFieldAttachment
  onPress: () => void
  onRemove: () => void
  onRetry: () => void
}

const IMAGE_LABEL = 'image_attachment_on_press'
const CANCEL_LABEL = 'image_attachment_cancel_upload_button'
const RETRY_LABEL = 'image_attachment_retry_upload_button'

/** A picture of a field. During the upload the user can cancel it, and after a failure retry it. */
export function ImageAttachment({ attachment, onPress, onRemove, onRetry }: Props) {
  const styles = useStyles(createStyles)
  const { value, uploadState, uploadProgress, imageOcclusion } = attachment
  const [isHovered, showHover, hideHover] = useBoolean()
  return (
    <View style={styles.tile}>
      <TouchableOpacity
        accessibilityLabel={IMAGE_LABEL}
        spokenName={CoreI18n.t('RTE_tools_picture')}
        isDisabled={uploadState !== 'finished'}
        containerStyle={styles.image}
        style={styles.image}
        onHoverIn={showHover}
        onHoverOut={hideHover}
        onPress={onPress}
      >
        <Image source={{ uri: value }} contentFit="contain" style={styles.image} accessibilityLabel="" />
        {isHovered && uploadState === 'finished' && (
          <View style={[styles.veil, styles.hovered]}>
            <ZoomIcon themeOverrideID={ThemeID.dark} />
          </View>
        )}
      </TouchableOpacity>
      {imageOcclusion.masks.length > 0 && (
        <View style={styles.badge}>
          <ImageOcclusionIcon size={16} colorToken="system.surface" />
        </View>
      )}
      {uploadState === 'uploading' && (
        <TouchableOpacity
          style={[styles.veil, styles.uploading]}
          accessibilityLabel={CANCEL_LABEL}
          spokenName={CoreI18n.t('Common_Cancel')}
          onPress={onRemove}
        >
          <ProgressRing isOnPicture percent={uploadProgress} />
          <CloseIcon size={16} themeOverrideID={ThemeID.dark} style={styles.closeIcon} />
        </TouchableOpacity>
      )}
      {uploadState === 'error' && (
        <TouchableOpacity
          style={[styles.veil, styles.failed]}
          accessibilityLabel={RETRY_LABEL}
          spokenName={CoreI18n.t('Common_Retry')}
          onPress={onRetry}
        >
          <View style={styles.retryIcon}>
            <ResetIcon size={16} themeOverrideID={ThemeID.dark} />
          </View>
        </TouchableOpacity>
      )}
      {uploadState !== 'uploading' && (
        <IconButton
          type="tertiary"
          size="xxSmall"
          icon={CloseIcon}
          themeOverrideID={ThemeID.dark}
          accessibilityLabel="image_attachment_remove_button"
          spokenName={CoreI18n.t('Common_Delete')}
          hitSlop={Spacing.One}
          style={styles.removeButton}
          onPress={onRemove}
        />
      )}
    </View>
  )
}
