import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ImageOcclusionIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ImageOcclusionMask, NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import { IS_WEB } from '@core/Platform/Flags'
import { Image, StyleSheet, Text, View } from 'react-native'
import {
  getIOCardMaskOutlineWidth,
  getIOCardMaskUnderlayStrokeWidth,
  IO_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS,
  IO_CARD_MASK_COLORS,
  IO_CARD_MASK_QUESTION_FONT_SIZE_FACTOR,
  IO_CARD_MASK_QUESTION_TEXT,
  IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS,
} from '../Appearance/cardMasks'
import {
  IO_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS,
  IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS,
} from '../Appearance/maskStyles'
import { useImageLayoutData } from '../Builder/useImageLayoutData'
import { getImagePlace } from '../Geometry/getImagePlace'
import type { MaskRect } from '../types'

const DIMENSIONS = IS_WEB
  ? IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS
  : IO_BUILDER_REVIEW_PREVIEW_MASK_DIMENSIONS
const BORDER_RADIUS = IS_WEB
  ? IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS
  : IO_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS

type Props = {
  image: string
  occlusion: NoteOrCardImageOcclusion
  /** The mask that the card asks for. */
  mask: ImageOcclusionMask
  onPress: () => void
}

/** The picture as a card of the note will show it. */
export function IOGeneratedCardPreview({ image, occlusion, mask, onPress }: Props) {
  const styles = useStyles(createStyles)
  const { imageData, isImageLoading, saveImageContainerLayout } = useImageLayoutData(image)
  const { masks, hideAll } = occlusion
  const checkIsAsked = ({ group }: ImageOcclusionMask) => group === mask.group
  const shown = hideAll
    ? [...masks.filter(other => !checkIsAsked(other)), ...masks.filter(checkIsAsked)]
    : [mask]
  const place = getImagePlace(imageData)
  const scale = imageData.width / (imageData.actualWidth || 1)

  return (
    <TouchableOpacity
      accessibilityLabel="io-generated-card-preview"
      spokenName={CoreI18n.t('Spoken_Preview')}
      style={styles.card}
      onPress={onPress}
    >
      <View style={styles.picture} onLayout={saveImageContainerLayout}>
        {isImageLoading ? (
          <ActivityIndicator />
        ) : (
          <>
            <Image source={{ uri: image }} style={[styles.image, place]} />
            <View style={[styles.masks, place]}>
              {shown.map((other, index) => (
                <CardMask
                  key={other.id ?? `${other.group}-${index}`}
                  rect={{
                    x: other.x * scale,
                    y: other.y * scale,
                    width: other.width * scale,
                    height: other.height * scale,
                  }}
                  angle={other.angle}
                  isAsked={checkIsAsked(other)}
                />
              ))}
            </View>
          </>
        )}
      </View>
      <View style={styles.badge}>
        <ImageOcclusionIcon size={16} colorToken="system.surface" />
      </View>
    </TouchableOpacity>
  )
}

/** Three layers as on the card: a shadow, an outline and the mask. */
function CardMask({ rect, angle, isAsked }: { rect: MaskRect; angle: number; isAsked: boolean }) {
  const color = isAsked ? IO_CARD_MASK_COLORS.primary : IO_CARD_MASK_COLORS.subMaskFill
  const outline = getIOCardMaskOutlineWidth(DIMENSIONS, isAsked)
  const underlay = getIOCardMaskUnderlayStrokeWidth(DIMENSIONS.borderWidth, outline)
  const fontSize = Math.min(rect.width, rect.height) * IO_CARD_MASK_QUESTION_FONT_SIZE_FACTOR
  const place = (margin: number, down = 0) =>
    ({
      position: 'absolute',
      left: rect.x - margin,
      top: rect.y - margin + down,
      width: rect.width + 2 * margin,
      height: rect.height + 2 * margin,
      borderRadius: BORDER_RADIUS,
      transform: [{ rotate: `${angle}deg` }],
    }) as const
  return (
    <>
      <View
        style={[
          place(outline, DIMENSIONS.shadowOffsetY),
          { borderWidth: underlay, borderColor: IO_CARD_MASK_COLORS.shadow },
        ]}
      />
      <View style={[place(outline), { borderWidth: underlay, borderColor: color }]} />
      <View
        style={[
          place(0),
          maskStyles.fill,
          {
            borderWidth: DIMENSIONS.borderWidth,
            borderColor: IO_CARD_MASK_COLORS.border,
            backgroundColor: color,
          },
        ]}
      >
        {isAsked && (
          <Text style={[maskStyles.question, { fontSize, lineHeight: fontSize * (IS_WEB ? 1 : 1.1) }]}>
            {IO_CARD_MASK_QUESTION_TEXT}
          </Text>
        )}
      </View>
    </>
  )
}

const maskStyles = StyleSheet.create({
  fill: { alignItems: 'center', justifyContent: 'center' },
  question: { color: IO_CARD_MASK_COLORS.question, fontWeight: '700' },
})

const PREVIEW_HEIGHT = 260

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    card: {
      height: PREVIEW_HEIGHT,
      overflow: 'hidden',
      borderRadius: Radius.M,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
    },
    picture: { flex: 1, justifyContent: 'center' },
    image: { position: 'absolute', backgroundColor: colors.constants.white },
    masks: { position: 'absolute', overflow: 'hidden' },
    badge: {
      position: 'absolute',
      left: Spacing.Two,
      bottom: Spacing.Two,
      width: 24,
      height: 24,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.S,
      backgroundColor: colors.system.primary,
    },
  })
