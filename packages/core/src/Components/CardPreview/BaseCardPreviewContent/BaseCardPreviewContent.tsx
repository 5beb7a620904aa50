import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PreviewItem } from '../PreviewItem'
import { WebControls } from '../WebControls/WebControls'

/** Only phones swipe, by a library that browsers can do without. */
const PreviewCarousel = createLazyView(() => import('./PreviewCarousel'))

export type RenderCard = (info: { item: PreviewItem; index: number }) => ReactElement

type Props = {
  data: PreviewItem[]
  /** -1 while none is chosen. */
  currentIndex: number
  renderCard: RenderCard
  onSnapToItem: (index: number) => void
  isWebPreviousDisabled: boolean
  isWebNextDisabled: boolean
  webNavigateToPreviousPage: () => void
  webNavigateToNextPage: () => void
}

/** The cards of a preview: a carousel on phones and tablets, one card between arrows in a browser. */
export function BaseCardPreviewContent({ data, currentIndex, renderCard, onSnapToItem, ...props }: Props) {
  const currentCard = data[currentIndex]
  return (
    <View style={styles.container} pointerEvents="box-none">
      {IS_WEB && currentCard && renderCard({ item: currentCard, index: currentIndex })}
      {!IS_WEB && currentCard && (
        <PreviewCarousel
          data={data}
          currentIndex={currentIndex}
          renderCard={renderCard}
          onSnapToItem={onSnapToItem}
        />
      )}
      <WebControls
        isPreviousDisabled={props.isWebPreviousDisabled}
        isNextDisabled={props.isWebNextDisabled}
        navigateToPreviousPage={props.webNavigateToPreviousPage}
        navigateToNextPage={props.webNavigateToNextPage}
      />
    </View>
  )
}

const styles = StyleSheet.create({ container: { flex: 1 } })
