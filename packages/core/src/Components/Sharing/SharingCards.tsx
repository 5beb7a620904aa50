import { PageControl } from '@core/Components/Common/PageControl/PageControl'
import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CardCarousel } from './CardCarousel'
import { PreviewCard } from './PreviewCard'
import type { ShareableImage } from './shareImage'
import { DOTS_HEIGHT, SIDE_WIDTH, useCardSize } from './useCardSize'

type Props = {
  images: readonly ShareableImage[]
  index: number
  onIndexChange: (index: number) => void
  /** Shown to the right of the card in browsers. */
  sideButtons?: ReactNode
}

/** One card, with the controls to reach the others. */
export function SharingCards({ images, index, onIndexChange, sideButtons }: Props) {
  const hasPages = images.length > 1
  const cardSize = useCardSize(hasPages)
  const isPhone = !useIsTablet() && !IS_WEB
  const image = images[index]

  if (isPhone && hasPages) {
    return (
      <>
        <CardCarousel images={images} currentIndex={index} cardSize={cardSize} onSnapToItem={onIndexChange} />
        <PageControl type="white" pages={images.length} currentPage={index} style={styles.dots} />
      </>
    )
  }
  return (
    <>
      <View style={styles.row} pointerEvents="box-none">
        {sideButtons && <View style={styles.balance} pointerEvents="none" />}
        <View style={cardSize}>
          {image && <PreviewCard key={image.key} image={image} width={cardSize.width} />}
        </View>
        {sideButtons && <View style={styles.side}>{sideButtons}</View>}
      </View>
      {hasPages && (
        <View style={styles.pages}>
          <ArrowButton
            arrowDirection="left"
            size="large"
            shortcutType={ShortcutType.Previous}
            isDisabled={index === 0}
            onPress={() => onIndexChange(index - 1)}
          />
          <PageControl type="white" pages={images.length} currentPage={index} />
          <ArrowButton
            size="large"
            shortcutType={ShortcutType.Next}
            isDisabled={index === images.length - 1}
            onPress={() => onIndexChange(index + 1)}
          />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  dots: { height: DOTS_HEIGHT, marginTop: Spacing.Three, alignItems: 'center' },
  row: { flexDirection: 'row', maxWidth: '100%', paddingHorizontal: Spacing.Four },
  /** Keeps the card centred, unless the window is too narrow. */
  balance: { width: SIDE_WIDTH, flexShrink: 1 },
  side: { marginLeft: Spacing.Six, gap: Spacing.Six },
  pages: {
    width: 216,
    marginTop: Spacing.Eight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
})
