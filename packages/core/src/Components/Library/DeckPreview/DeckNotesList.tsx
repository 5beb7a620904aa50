import { AdvancedFlatList } from '@core/Components/Common/AdvancedFlatList/AdvancedFlatList'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import type { AnySharedDeckExampleNote, SharedDeck } from '@core/Models/SharedDeck'
import { NOTES_PER_PAGE, useLoadNotes } from '@core/Store/Library/hooks/useLoadNotes'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { getTotalPagesCount } from '../Common/getPages'
import { Pagination } from '../Common/Pagination'
import { DeckPreviewNoteCell } from './DeckPreviewNoteCell'

/** All notes of a library deck. */
export function DeckNotesList({ deck }: { deck: LibraryDeck | SharedDeck }) {
  const [page, setPage] = useState(1)
  const { notes, notesContentState, reloadNotes } = useLoadNotes(deck, { page })
  const styles = useStyles(createStyles)
  return (
    <AdvancedFlatList<AnySharedDeckExampleNote>
      // A new page starts at its top.
      key={page}
      data={notes}
      contentState={notesContentState}
      contentContainerStyle={styles.content}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <DeckPreviewNoteCell note={item} />
        </View>
      )}
      ListFooterComponent={
        <Pagination
          currentPage={page}
          totalCount={getTotalPagesCount(deck.notesCount, NOTES_PER_PAGE)}
          onPagePress={setPage}
        />
      }
      onTryAgain={reloadNotes}
    />
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    content: { paddingVertical: Spacing.Four },
    row: { ...createColumnStyle(context), paddingBottom: Spacing.Two },
  })
