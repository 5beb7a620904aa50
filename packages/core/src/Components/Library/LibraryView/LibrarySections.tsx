import { AdvancedFlatList } from '@core/Components/Common/AdvancedFlatList/AdvancedFlatList'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { CategorizedLibraryDecks, LibraryCategory, LibraryDeck } from '@core/Models/LibraryDeck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import {
  selectCategorizedLibraryDecks,
  selectLibraryContentState,
} from '@core/Store/Library/LibrarySelectors'
import { loadCategorizedLibraryDecksAction } from '@core/Store/Library/LibrarySlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { ComponentProps, ReactElement } from 'react'
import { type ScrollView, View } from 'react-native'
import { HorizontalList } from '../Common/HorizontalList'
import { LibraryDeckCell } from '../DeckCells/LibraryDeckCell'
import { LibrarySkeleton } from './LibrarySkeleton'

type Props = {
  header: ReactElement
  onDeckPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
  onCategoryPress: (category: LibraryCategory) => void
  onScroll: ComponentProps<typeof ScrollView>['onScroll']
}

const DECKS_IN_ROW = 5

/** The front page: a row of decks for each category. */
export function LibrarySections(props: Props) {
  const { header, onDeckPress, onCardPreviewPress, onCategoryPress, onScroll } = props
  const dispatch = useAppDispatch()
  const sections = useAppSelector(selectCategorizedLibraryDecks)
  const contentState = useAppSelector(selectLibraryContentState)
  const isFirstLoad = contentState.state === 'loading' && sections.length === 0

  const renderSection = ({ item }: { item: CategorizedLibraryDecks }) => (
    <View style={{ paddingBottom: Spacing.Six }}>
      <HorizontalList
        // The list reuses rows: a new section starts at its beginning.
        key={item.id}
        label={item.category.name}
        value={item.totalDecksCount}
        data={item.decks}
        itemsLimit={DECKS_IN_ROW}
        onMorePress={() => onCategoryPress(item.category)}
        onScroll={() => AppAnalytics.getInstance().logOnce('library_section_scrolled')}
        renderItem={deck => (
          <LibraryDeckCell deck={deck} onPress={onDeckPress} onCardPreviewPress={onCardPreviewPress} />
        )}
      />
    </View>
  )
  return (
    <AdvancedFlatList
      data={sections}
      contentState={contentState}
      onTryAgain={() => dispatch(loadCategorizedLibraryDecksAction())}
      ListHeaderComponent={
        <>
          {header}
          {isFirstLoad && <LibrarySkeleton />}
        </>
      }
      slideInActivityIndicatorPosition="belowListHeader"
      shouldRenderHeaderWhenFailed={sections.length > 0}
      renderItem={renderSection}
      keyboardShouldPersistTaps="handled"
      // Closing the keyboard ends an empty search, which would move the list under the finger.
      keyboardDismissMode="none"
      onScroll={event => {
        if (event.nativeEvent.contentOffset.y !== 0) AppAnalytics.getInstance().logOnce('library_scrolled')
        onScroll?.(event)
      }}
    />
  )
}
