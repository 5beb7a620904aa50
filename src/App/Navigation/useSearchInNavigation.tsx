import { SearchBar } from '@core/Components/Common/SearchBar/SearchBar'
import { useEndByBackButton } from '@core/DesignSystem/Hooks/useEndByBackButton'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import type { ContentState } from '@core/Store/Utils/ContentState'
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import type { StackNavigationOptions } from '@react-navigation/stack'
import { type ReactNode, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { renderHeader } from './renderHeader'

type SearchProps = {
  placeholder: string
  searchContentState: ContentState
  isDisabled?: boolean
  onUpdateSearchQuery: (query: string) => void
  onCancel: () => void
}

function SearchHeader({ searchContentState, onUpdateSearchQuery, ...props }: SearchProps) {
  const { top } = useSafeAreaInsets()
  const styles = useStylesArgs(createStyles, [top])
  return (
    <View role="banner" style={styles.header}>
      <SearchBar
        {...props}
        size="small"
        isAutoFocusEnabled
        isCancelAlwaysVisible
        isLoading={searchContentState.state === 'loading'}
        onChangeText={onUpdateSearchQuery}
      />
    </View>
  )
}

type Options = Omit<SearchProps, 'onCancel'> & {
  /** The right side of the header while the search is closed. */
  headerRight: (showSearch: () => void) => ReactNode
  /** Called after the user has closed the search by Cancel, which first clears the text. */
  onCancel?: () => void
}

/** Lets the user turn the calling screen's header into a search field. */
export function useSearchInNavigation(options: Options) {
  const { placeholder, searchContentState, isDisabled } = options
  const navigation =
    useNavigation<NavigationProp<ParamListBase, string, string, never, StackNavigationOptions>>()
  const [isSearchVisible, { show, hide }] = useIsVisible()
  const updateQuery = useLatestCallback(options.onUpdateSearchQuery)
  const cancel = useLatestCallback(() => {
    hide()
    options.onCancel?.()
  })
  useEndByBackButton(isSearchVisible, () => {
    updateQuery('')
    cancel()
  })
  const { headerRight } = options

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => headerRight(show),
      header: isSearchVisible
        ? () => (
            <SearchHeader
              placeholder={placeholder}
              searchContentState={searchContentState}
              isDisabled={isDisabled}
              onUpdateSearchQuery={updateQuery}
              onCancel={cancel}
            />
          )
        : renderHeader,
    })
  }, [
    navigation,
    headerRight,
    isSearchVisible,
    placeholder,
    searchContentState,
    isDisabled,
    show,
    updateQuery,
    cancel,
  ])

  return { isSearchVisible, hideSearch: hide }
}

const createStyles =
  (topInset: number) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      header: {
        justifyContent: 'center',
        height: DEFAULT_NAVIGATION_BAR_HEIGHT + topInset,
        paddingTop: topInset,
        borderBottomWidth: 1,
        borderBottomColor: colors.elements.outline,
        backgroundColor: colors.system.surface,
      },
    })
