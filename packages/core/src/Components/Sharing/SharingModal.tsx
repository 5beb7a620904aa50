import { PageControl } from '@core/Components/Common/PageControl/PageControl'
import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { DownloadIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useShortcuts } from '@core/DesignSystem/KeyboardShortcuts/useShortcuts'
import { Modal } from '@core/DesignSystem/Modal/Modal'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_IOS, IS_WEB } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { useMemo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { PreviewCard } from './PreviewCard'
import { type ShareableImage, shareImage } from './shareImage'

/** Of the pictures, width to height. */
const CARD_ASPECT_RATIO = 1000 / 1431
const MAX_CARD_WIDTH = 360
/** What stands above and below the card. */
const CONTROLS_HEIGHT = 220

type Props = {
  /** Shown as soon as there are any. */
  images: readonly ShareableImage[] | undefined
  onClose: () => void
  onShareComplete: (image: ShareableImage) => void
}

function useCardSize() {
  const { width, height } = useWindowDimensions()
  const cardWidth = Math.min(
    width - 2 * Spacing.Eight,
    (height - CONTROLS_HEIGHT) * CARD_ASPECT_RATIO,
    MAX_CARD_WIDTH,
  )
  return { width: cardWidth, height: cardWidth / CARD_ASPECT_RATIO }
}

/** Shows finished pictures as cards and sends one of them on. */
export function SharingModal({ images, onClose, onShareComplete }: Props) {
  const [index, setIndex] = useState(0)
  const [isSharing, setIsSharing] = useState(false)
  const cardSize = useCardSize()
  const lastIndex = (images?.length ?? 1) - 1
  const image = images?.[Math.min(index, lastIndex)]

  const shortcuts = useMemo(
    () => [
      { type: ShortcutType.Previous, handler: () => setIndex(current => Math.max(current - 1, 0)) },
      { type: ShortcutType.Next, handler: () => setIndex(current => Math.min(current + 1, lastIndex)) },
    ],
    [lastIndex],
  )
  useShortcuts(shortcuts)

  const close = () => {
    setIndex(0)
    onClose()
  }
  const share = async () => {
    if (!image) return
    setIsSharing(true)
    try {
      await shareImage(image.value, CoreI18n.t('Common_Share'))
      onShareComplete(image)
      if (IS_IOS) close()
    } catch (error) {
      LogError(error, { prefix: 'Sharing' })
    } finally {
      setIsSharing(false)
    }
  }

  return (
    <Modal
      isVisible={images !== undefined}
      backdropOpacity={0.9}
      style={styles.layer}
      accessibilityLabel={CoreI18n.t('Common_Share')}
      onBackButtonPress={close}
      onBackdropPress={close}
    >
      <View style={styles.content} pointerEvents="box-none">
        <View style={[styles.header, { width: cardSize.width }]}>
          <CloseButton accessibilityLabel="close" onPress={close} />
        </View>
        <View style={cardSize}>{image && <PreviewCard key={image.key} value={image.value} />}</View>
        {lastIndex > 0 && (
          <View style={styles.pages}>
            <ArrowButton
              arrowDirection="left"
              size="large"
              isDisabled={index === 0}
              onPress={() => setIndex(index - 1)}
            />
            <PageControl type="white" pages={lastIndex + 1} currentPage={index} />
            <ArrowButton size="large" isDisabled={index === lastIndex} onPress={() => setIndex(index + 1)} />
          </View>
        )}
        <Button
          title={CoreI18n.t('Common_Share')}
          icon={IS_WEB ? DownloadIcon : ShareIcon}
          size="medium"
          accessibilityLabel="share"
          testID="share_button"
          isLoading={isSharing}
          style={{ width: cardSize.width }}
          onPress={share}
        />
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', gap: Spacing.Four },
  header: { alignItems: 'flex-end' },
  pages: { width: 216, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
