import { AIAdBanner } from '@core/Components/Generation/AdBanner/AIAdBanner'
import type { AIAdBannerPlacement } from '@core/Components/Generation/AdBanner/useAIAdBanner'
import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { useSpokenStatus } from '@core/Platform/ScreenReader'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import {
  selectLibrarySearchContentState,
  selectLibrarySearchDecks,
} from '@core/Store/Library/LibrarySelectors'
import { searchLibraryAction, searchLibraryResetAction } from '@core/Store/Library/LibrarySlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { LibraryDecksGrid } from '../DeckCells/LibraryDecksGrid'

type Props = {
  /** Trimmed and never empty. */
  searchQuery: string
  onDeckPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
  onGenerateWithAIPress: (placement: AIAdBannerPlacement) => void
}

export function LibrarySearchResults(props: Props) {
  const { searchQuery, onDeckPress, onCardPreviewPress, onGenerateWithAIPress } = props
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const dispatch = useAppDispatch()
  const decks = useAppSelector(selectLibrarySearchDecks)
  const contentState = useAppSelector(selectLibrarySearchContentState)
  const styles = useStyles(createStyles)

  const count = decks.length > 0 && CoreI18n.t('Library_search_results', { numberOfDecks: decks.length })
  useSpokenStatus(count)

  useEffect(() => {
    dispatch(searchLibraryAction({ query: searchQuery }))
  }, [dispatch, searchQuery])
  useEffect(() => {
    AppAnalytics.getInstance().logOnce('library_searched')
    return () => {
      dispatch(searchLibraryResetAction())
    }
  }, [dispatch])

  return (
    <LibraryDecksGrid
      decks={decks}
      contentState={contentState}
      searchQuery={searchQuery}
      testIDPrefix="search_library_deck_"
      slideInActivityIndicatorPosition="belowListHeader"
      emptyPlaceholder={CoreI18n.t('Library_searchEmptyPlaceholder')}
      emptyPlaceholderIcon={<SearchIcon size={32} colorToken="system.onSurfaceSecondary" />}
      ListHeaderComponent={
        count ? (
          <Text style={styles.count} role="status">
            {count}
          </Text>
        ) : hasAIFeatures && contentState.state === 'success' ? (
          <AIAdBanner isVisible placement="library_search" onPress={onGenerateWithAIPress} />
        ) : undefined
      }
      onTryAgain={() => dispatch(searchLibraryAction({ query: searchQuery }))}
      onDeckPress={onDeckPress}
      onCardPreviewPress={onCardPreviewPress}
    />
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    count: {
      ...createColumnStyle(context),
      ...context.fonts.paragraph.small,
      color: context.colors.text.secondary,
      paddingBottom: Spacing.Three,
    },
  })
