import { SearchBar } from '@core/Components/Common/SearchBar/SearchBar'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { selectIsNotesSearchContentStateLoading } from '@core/Store/Notes/NotesSelectors'
import { forgetNotesAction } from '@core/Store/Notes/NotesSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'
import { useChangeSearchQuery } from '../Paging/useChangeSearchQuery'
import { useSetNotesFilters } from '../Paging/useSetNotesFilters'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'
import { selectIsSearchQueryValid, selectIsSelectionActive } from '../Store/notesListSelectors'
import { NotesFiltersControl } from './Filters/NotesFiltersControl'
import { NotesSortingControl } from './NotesSortingControl'

/** Keeps its own text, so that typing stays fast while the list updates. */
function NotesSearchField({ deck, isDisabled }: { deck: Deck; isDisabled: boolean }) {
  const styles = useStyles(createStyles)
  const store = useNotesListStoreApi()
  const [initialQuery] = useState(() => store.getState().searchQuery)
  const isLoading = useAppSelector(selectIsNotesSearchContentStateLoading)
  const changeQuery = useChangeSearchQuery(deck.id)
  return (
    <SearchBar
      placeholder={CoreI18n.t('DeckInfo_Cards_SearchPlaceholder')}
      value={initialQuery}
      isLoading={isLoading}
      isDisabled={isDisabled}
      containerStyle={styles.search}
      onChangeText={changeQuery}
      onCancel={store.getState().resetSelectedNotes}
    />
  )
}

/** The overview of the deck, with the controls to search, filter and sort its notes. */
export const NotesListHeader = memo(function NotesListHeader(props: { deck: Deck; children?: ReactNode }) {
  const { deck, children } = props
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const isConnected = useIsInternetConnected()
  const isSelecting = useNotesListStore(selectIsSelectionActive)
  const isSearching = useNotesListStore(selectIsSearchQueryValid)
  const { setNotesFilters } = useSetNotesFilters(deck.id)

  return (
    <View style={[styles.header, !children && styles.withoutOverview]}>
      {children}
      <View style={styles.tools}>
        {IS_WEB && <NotesSearchField deck={deck} isDisabled={isSelecting} />}
        {isConnected && (
          <View style={styles.controls}>
            <NotesSortingControl
              deckId={deck.id}
              isDisabled={isSearching || isSelecting}
              onChangeValue={() => dispatch(forgetNotesAction(deck.id))}
            />
            <NotesFiltersControl
              algorithmType={deck.algorithmType}
              isDisabled={isSearching || isSelecting}
              onFiltersChange={setNotesFilters}
            />
          </View>
        )}
      </View>
    </View>
  )
})

const createStyles = (context: StyleContext) => {
  const isWide = checkIsWide(context)
  return StyleSheet.create({
    header: { gap: Spacing.Five, paddingBottom: Spacing.Four },
    withoutOverview: { paddingTop: Spacing.Four },
    tools: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: isWide ? 'center' : 'stretch',
      gap: Spacing.Three,
      // Keeps the place of the controls, which are hidden offline.
      paddingRight: isWide ? Spacing.Four : 0,
    },
    search: isWide ? { width: undefined, flex: 1, paddingRight: 0 } : {},
    controls: {
      flexDirection: 'row',
      justifyContent: isWide ? 'flex-end' : 'space-between',
      gap: Spacing.Two,
      paddingLeft: Spacing.Four,
      paddingRight: isWide ? 0 : Spacing.Four,
    },
  })
}
