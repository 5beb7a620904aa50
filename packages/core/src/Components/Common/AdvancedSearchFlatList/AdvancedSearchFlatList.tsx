import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { NOT_STARTED_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import { StyleSheet, View } from 'react-native'
import { AdvancedFlatList, type AdvancedFlatListProps } from '../AdvancedFlatList/AdvancedFlatList'

type ListProps<Item extends { id: string | number }> = Omit<AdvancedFlatListProps<Item>, 'isFlatList'>

type Props<Item extends { id: string | number }> = ListProps<Item> & {
  /** What the list of results has in place of the main list's. It has no header but its own. */
  search: Partial<ListProps<Item>>
  /** A query is in force: there are results. */
  isSearchActive: boolean
  /** On phones and tablets, the results lie over the main list. */
  isNativeSearchVisible: boolean
}

/** A list with a second one for what was searched in it. */
export function AdvancedSearchFlatList<Item extends { id: string | number }>(props: Props<Item>) {
  const { search, isSearchActive, isNativeSearchVisible, style, ...main } = props
  const { background } = useTheme().colors.system
  const results = { ...main, ListHeaderComponent: undefined, ...search }

  if (IS_WEB) {
    return isSearchActive ? (
      <AdvancedFlatList {...results} emptyPlaceholderStyle={styles.webPlaceholder} />
    ) : (
      <AdvancedFlatList {...main} />
    )
  }
  return (
    <View style={[styles.fill, style]}>
      {/* The handle belongs to the list in front: the one that leaves would take it away from the other. */}
      <AdvancedFlatList {...main} flatListRef={isNativeSearchVisible ? undefined : main.flatListRef} />
      {isNativeSearchVisible && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]}>
          <AdvancedFlatList
            {...results}
            {...(!isSearchActive && {
              contentState: NOT_STARTED_CONTENT_STATE,
              data: main.data,
              isLoadingMore: main.isLoadingMore,
              onTryAgain: main.onTryAgain,
            })}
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
