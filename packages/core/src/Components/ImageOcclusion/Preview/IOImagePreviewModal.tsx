import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { getLabelProps } from '@core/DesignSystem/Buttons/getLabelProps'
import { TouchableWithoutFeedback } from '@core/DesignSystem/Buttons/TouchableWithoutFeedback/TouchableWithoutFeedback'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { ImageOcclusionIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useShortcutScope } from '@core/DesignSystem/KeyboardShortcuts/useShortcutScope'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import { IS_WEB } from '@core/Platform/Flags'
import { Image as AnyImage } from 'expo-image'
import { Image, StyleSheet, View } from 'react-native'
import { IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS } from '../Appearance/maskStyles'
import { useImageLayoutData } from '../Builder/useImageLayoutData'
import { containImage } from '../Geometry/containImage'

type Picture = { image: string; occlusion: NoteOrCardImageOcclusion }

type Props = {
  /** The preview is open while this is set. */
  data: Picture | undefined
  onClose: () => void
  /** Without it, the picture cannot get masks. */
  onIOButtonPress?: () => void
}

/** A picture of a note in full screen, with its masks. */
export function IOImagePreviewModal({ data, onClose, onIOButtonPress }: Props) {
  const insets = useSafeAreaInsets()
  useShortcutScope(ShortcutScopeKey.ioImagePreview, data !== undefined)
  return (
    <Modal
      isVisible={data !== undefined}
      animation={IS_WEB ? 'fadeUp' : 'slide'}
      onBackButtonPress={onClose}
      onBackdropPress={onClose}
      accessibilityLabel={CoreI18n.t('RTE_tools_picture')}
      style={{
        paddingTop: insets.top + Spacing.Four,
        paddingBottom: insets.bottom + Spacing.Four,
        paddingHorizontal: Spacing.Four,
      }}
    >
      {data && <Content {...data} onClose={onClose} onIOButtonPress={onIOButtonPress} />}
    </Modal>
  )
}

const BUTTON_HEIGHT = 48

function Content({ image, occlusion, onClose, onIOButtonPress }: Picture & Omit<Props, 'data'>) {
  const styles = useStyles(createStyles)
  const { imageData, isImageLoading, isUnreadable, saveImageContainerLayout } = useImageLayoutData(image)
  const { containerWidth, containerHeight, actualWidth, actualHeight } = imageData
  const room = containerHeight - (onIOButtonPress ? BUTTON_HEIGHT + Spacing.Four : 0)
  const size = containImage(containerWidth, Math.max(room, 0), actualWidth, actualHeight)
  const scale = actualWidth > 0 ? size.width / actualWidth : 0

  return (
    <TouchableWithoutFeedback
      {...getLabelProps('full_screen_image_on_press', CoreI18n.t('Common_Close'))}
      // Otherwise iPhones hide the button in it from screen readers, which close the picture by a gesture.
      accessible={false}
      style={styles.container}
      onPress={onClose}
    >
      <View style={styles.content} onLayout={saveImageContainerLayout}>
        {isUnreadable ? (
          <AnyImage
            source={{ uri: image }}
            contentFit="contain"
            style={styles.drawing}
            accessibilityLabel=""
          />
        ) : isImageLoading ? (
          <ActivityIndicator size="large" />
        ) : (
          <>
            <View style={[styles.picture, size]}>
              <Image
                source={{ uri: image }}
                style={size}
                {...getLabelProps('full_screen_io_image', CoreI18n.t('Spoken_Picture'))}
                resizeMode="contain"
              />
              {occlusion.masks.map((mask, index) => (
                <View
                  key={mask.id ?? index}
                  style={[
                    styles.mask,
                    {
                      left: mask.x * scale,
                      top: mask.y * scale,
                      width: mask.width * scale,
                      height: mask.height * scale,
                      transform: [{ rotate: `${mask.angle}deg` }],
                    },
                  ]}
                />
              ))}
            </View>
            {onIOButtonPress && (
              <Button
                shape="rounded"
                icon={ImageOcclusionIcon}
                title={CoreI18n.t(
                  occlusion.masks.length > 0
                    ? 'ImageOcclusion_FullScreen_EditButton'
                    : 'ImageOcclusion_FullScreen_AddButton',
                )}
                accessibilityLabel="full_screen_io_button_press"
                style={styles.button}
                onPress={onIOButtonPress}
              />
            )}
          </>
        )}
      </View>
    </TouchableWithoutFeedback>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { flex: 1 },
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.Four },
    picture: { overflow: 'hidden', backgroundColor: colors.constants.white },
    drawing: { flex: 1, alignSelf: 'stretch', backgroundColor: colors.constants.white },
    button: { alignSelf: 'center' },
    mask: {
      position: 'absolute',
      backgroundColor: colors.elements.ioStroke,
      borderColor: colors.constants.white,
      borderWidth: IS_WEB ? 1 : 2,
      borderRadius: IS_WEB ? IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS : Radius.XXS,
      shadowColor: colors.constants.black,
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.24,
      shadowRadius: 3,
      elevation: 2,
    },
  })
