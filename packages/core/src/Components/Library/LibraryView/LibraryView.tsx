import { SearchBar } from '@core/Components/Common/SearchBar/SearchBar'
import { AIAdBanner } from '@core/Components/Generation/AdBanner/AIAdBanner'
import { type AIAdBannerPlacement, useAIAdBanner } from '@core/Components/Generation/AdBanner/useAIAdBanner'
import { useAIAdBannerScrollHandler } from '@core/Components/Generation/AdBanner/useAIAdBannerScrollHandler'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { LibraryCategory, LibraryDeck } from '@core/Models/LibraryDeck'
import { IS_NATIVE, IS_WEB_DESKTOP } from '@core/Platform/Flags'
import { selectLibraryCategories, selectLibraryContentState } from '@core/Store/Library/LibrarySelectors'
import { loadCategorizedLibraryDecksAction } from '@core/Store/Library/LibrarySlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { LibraryCardPreviewBulletin } from '../CardPreview/LibraryCardPreviewBulletin'
import { createColumnStyle } from '../Common/createColumnStyle'
import { LibraryHeader } from './LibraryHeader'
import { LibrarySearchResults } from './LibrarySearchResults'
import { LibrarySearchTrending } from './LibrarySearchTrending'
import { LibrarySections } from './LibrarySections'

type Props = {
  title: string
  subtitle: string
  searchValue: string
  /** True from entering the search field until the user leaves the search. */
  isSearchActive: boolean
  onChangeSearchValue: (text: string) => void
  onChangeSearchActive: (isActive: boolean) => void
  onDeckPress: (deck: LibraryDeck) => void
  onCategoryPress: (category: LibraryCategory) => void
  /** Opens one of the user's own decks. */
  onRequestOpenDeck: (deckId: DeckId) => void
  /** Offered to users who find no deck in the library. */
  onGenerateWithAIPress: (placement: AIAdBannerPlacement) => void
}

/** The library's front page and its search. */
export function LibraryView(props: Props) {
  const { searchValue, isSearchActive, onChangeSearchValue, onChangeSearchActive, onDeckPress } = props
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const categories = useAppSelector(selectLibraryCategories)
  const isLoading = useAppSelector(selectLibraryContentState).state === 'loading'
  const [previewedDeck, setPreviewedDeck] = useState<LibraryDeck>()
  useEffect(() => {
    dispatch(loadCategorizedLibraryDecksAction())
  }, [dispatch])

  const searchQuery = searchValue.trim()
  const banner = useAIAdBanner('library', false)
  const hasBanner = IS_NATIVE && banner.isAIBannerAvailable && !isSearchActive && !searchQuery
  const showBannerOnScroll = useAIAdBannerScrollHandler(
    banner.showAIBanner,
    !hasBanner || banner.isAIBannerVisible,
  )
  const openCardPreview = (deck: LibraryDeck) => {
    Keyboard.dismiss()
    setPreviewedDeck(deck)
  }
  // The search field scrolls with the library, and is replaced by a fixed one during a search. For keyboard users that
  // would move the focus back to the start, so desktops have only the fixed one.
  const isFieldOnTop = IS_WEB_DESKTOP || isSearchActive
  const searchProps = {
    value: searchValue,
    placeholder: CoreI18n.t('Library_searchPlaceholder'),
    onChangeText: onChangeSearchValue,
    onFocus: () => onChangeSearchActive(true),
    containerStyle: styles.field,
  }
  return (
    <View style={styles.container}>
      {isFieldOnTop && (
        <View style={styles.search}>
          <SearchBar
            {...searchProps}
            isAutoFocusEnabled={!IS_WEB_DESKTOP}
            onBlur={() => {
              if (!searchQuery) onChangeSearchActive(false)
            }}
            onCancel={() => onChangeSearchActive(false)}
          />
        </View>
      )}
      <View style={styles.content}>
        {/* On phones the library stays mounted, so that it keeps its scroll position after a search. */}
        {(IS_NATIVE || !searchQuery) && (
          <View style={styles.content} aria-hidden={!!searchQuery}>
            <LibrarySections
              header={
                <LibraryHeader
                  title={props.title}
                  subtitle={props.subtitle}
                  categories={categories}
                  isLoading={isLoading}
                  onCategoryPress={props.onCategoryPress}
                >
                  {!isFieldOnTop && <SearchBar {...searchProps} />}
                </LibraryHeader>
              }
              onDeckPress={onDeckPress}
              onCardPreviewPress={openCardPreview}
              onCategoryPress={props.onCategoryPress}
              onScroll={showBannerOnScroll}
            />
          </View>
        )}
        {!!searchQuery && (
          <View style={[StyleSheet.absoluteFill, styles.results]}>
            <LibrarySearchResults
              searchQuery={searchQuery}
              onGenerateWithAIPress={props.onGenerateWithAIPress}
              onDeckPress={onDeckPress}
              onCardPreviewPress={openCardPreview}
            />
          </View>
        )}
        {isSearchActive && (
          <LibrarySearchTrending isVisible={!searchQuery} onSearchTrendingSelect={onChangeSearchValue} />
        )}
      </View>
      {hasBanner && (
        <View pointerEvents="box-none" style={styles.banner}>
          <AIAdBanner
            isVisible={banner.isAIBannerVisible}
            placement="library"
            onPress={props.onGenerateWithAIPress}
            onClose={banner.hideAIBanner}
          />
        </View>
      )}
      <LibraryCardPreviewBulletin
        deck={previewedDeck}
        searchQuery={searchQuery}
        onClose={() => setPreviewedDeck(undefined)}
        onRequestOpenDeck={props.onRequestOpenDeck}
      />
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { paddingHorizontal, ...column } = createColumnStyle(context)
  return StyleSheet.create({
    container: { flex: 1 },
    content: { flex: 1 },
    results: { backgroundColor: context.colors.system.background },
    banner: { position: 'absolute', left: 0, right: 0, bottom: Spacing.One },
    search: { ...column, paddingVertical: Spacing.Three },
    field: { paddingHorizontal },
  })
}
