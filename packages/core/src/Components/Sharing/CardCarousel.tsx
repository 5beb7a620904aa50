import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { clamp } from '@core/Utils/clamp'
import { useRef } from 'react'
import { ScrollView, useWindowDimensions, View } from 'react-native'
import { PreviewCard } from './PreviewCard'
import type { ShareableImage } from './shareImage'

const GAP = Spacing.Three

type Props = {
  images: readonly ShareableImage[]
  currentIndex: number
  cardSize: { width: number; height: number }
  onSnapToItem: (index: number) => void
}

/** All cards in a row as wide as the window. A tap on a neighbour moves it to the middle. */
export function CardCarousel({ images, currentIndex, cardSize, onSnapToItem }: Props) {
  const window = useWindowDimensions()
  const isMotionReduced = useReducedMotion()
  const list = useRef<ScrollView>(null)
  const interval = cardSize.width + GAP

  const follow = (offset: number) => {
    // The list can be pulled beyond its ends.
    const index = clamp(Math.round(offset / interval), 0, images.length - 1)
    if (index !== currentIndex) onSnapToItem(index)
  }
  return (
    <ScrollView
      ref={list}
      horizontal
      snapToInterval={interval}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      // When the phone is turned, the same card stays in the middle.
      onContentSizeChange={() => list.current?.scrollTo({ x: currentIndex * interval, animated: false })}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      style={{ width: window.width, height: cardSize.height, flexGrow: 0 }}
      contentContainerStyle={{ gap: GAP, paddingHorizontal: (window.width - cardSize.width) / 2 }}
    >
      {images.map((image, index) => (
        <View key={image.key} style={cardSize}>
          <PreviewCard
            image={image}
            width={cardSize.width}
            onPress={
              index === currentIndex
                ? undefined
                : () => list.current?.scrollTo({ x: index * interval, animated: !isMotionReduced })
            }
          />
        </View>
      ))}
    </ScrollView>
  )
}
