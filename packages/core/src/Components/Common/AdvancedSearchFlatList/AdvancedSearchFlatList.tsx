import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { IS_WEB } from '@core/Platform/Flags'
import { type ContentState, NOT_STARTED_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import type { ReactElement } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { AdvancedFlatList, type AdvancedFlatListProps } from '../AdvancedFlatList/AdvancedFlatList'
import type { ListEnd } from '../AdvancedFlatList/renderListEnd'

type Props<Item extends { id: string | number }> = Omit<AdvancedFlatListProps<Item>, 'isFlatList'> & {
  /** True while a query is set: the search props apply. */
  isSearchActive?: boolean
  /** On phones and tablets, shows the results over the main list. */
  isNativeSearchVisible?: boolean
  nativeSearchBackgroundType?: keyof ThemeColors['system']
  nativeSearchContentContainerStyle?: StyleProp<ViewStyle>
  searchContentState?: ContentState
  searchData?: readonly Item[]
  searchIsLoadingMore?: boolean
  searchOnTryAgain?: () => void
  searchEmptyPlaceholder?: string
  searchEmptyPlaceholderAlignment?: TextStyle['textAlign']
  searchEmptyPlaceholderIcon?: ReactElement
  searchListHeaderComponent?: ListEnd
}

/** A list with a second one for its search results. */
export function AdvancedSearchFlatList<Item extends { id: string | number }>(props: Props<Item>) {
  const {
    isSearchActive = false,
    isNativeSearchVisible = false,
    nativeSearchBackgroundType = 'surface',
    nativeSearchContentContainerStyle,
    searchContentState = NOT_STARTED_CONTENT_STATE,
    searchData,
    searchIsLoadingMore,
    searchOnTryAgain,
    searchEmptyPlaceholder,
    searchEmptyPlaceholderAlignment,
    searchEmptyPlaceholderIcon,
    searchListHeaderComponent,
    style,
    ...main
  } = props
  const { system } = useTheme().colors

  const search = {
    ListHeaderComponent: searchListHeaderComponent,
    contentState: searchContentState,
    data: searchData,
    isLoadingMore: searchIsLoadingMore,
    onTryAgain: searchOnTryAgain,
    emptyPlaceholder: searchEmptyPlaceholder,
    emptyPlaceholderAlignment: searchEmptyPlaceholderAlignment,
    emptyPlaceholderIcon: searchEmptyPlaceholderIcon,
  }

  if (IS_WEB) {
    return isSearchActive ? (
      <AdvancedFlatList {...main} {...search} emptyPlaceholderStyle={styles.webPlaceholder} />
    ) : (
      <AdvancedFlatList {...main} />
    )
  }
  return (
    <View style={[styles.fill, style]}>
      {/* Only the list in front gets the ref: the other one would clear it when it unmounts. */}
      <AdvancedFlatList {...main} flatListRef={isNativeSearchVisible ? undefined : main.flatListRef} />
      {isNativeSearchVisible && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: system[nativeSearchBackgroundType] }]}>
          <AdvancedFlatList
            {...main}
            {...search}
            {...(!isSearchActive && {
              contentState: NOT_STARTED_CONTENT_STATE,
              data: main.data,
              isLoadingMore: main.isLoadingMore,
              onTryAgain: main.onTryAgain,
            })}
            contentContainerStyle={[main.contentContainerStyle, nativeSearchContentContainerStyle]}
            emptyPlaceholderIcon={
              searchEmptyPlaceholderIcon ?? <SearchIcon size={32} colorToken="system.onSurfaceSecondary" />
            }
            emptyPlaceholderStyle={styles.nativePlaceholder}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  webPlaceholder: { marginTop: Spacing.Four, paddingHorizontal: Spacing.Six },
  nativePlaceholder: { marginTop: Spacing.Two },
})
