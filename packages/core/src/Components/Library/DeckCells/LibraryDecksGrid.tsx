import {
  AdvancedFlatList,
  type AdvancedFlatListProps,
} from '@core/Components/Common/AdvancedFlatList/AdvancedFlatList'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { createRows } from '../Common/createRows'
import { LibraryDeckCell } from './LibraryDeckCell'

type Props = Pick<
  AdvancedFlatListProps<LibraryDeck>,
  | 'contentState'
  | 'onTryAgain'
  | 'ListHeaderComponent'
  | 'emptyPlaceholder'
  | 'emptyPlaceholderIcon'
  | 'slideInActivityIndicatorPosition'
> & {
  decks: readonly LibraryDeck[]
  searchQuery?: string
  /** Followed by the position in the list. */
  testIDPrefix: string
  onDeckPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
}

/** Decks in one column, or in two where there is room. */
export function LibraryDecksGrid(props: Props) {
  const { decks, searchQuery, testIDPrefix, onDeckPress, onCardPreviewPress, ...listProps } = props
  const columns = useStyleContext().width > TABLET_CONTAINER_MAX_WIDTH_INT ? 2 : 1
  const styles = useStyles(createStyles)
  return (
    <AdvancedFlatList
      {...listProps}
      data={createRows(decks, columns)}
      // A result opens with the first tap, while the keyboard is still open.
      keyboardShouldPersistTaps="handled"
      renderItem={({ item: row, index: rowIndex }) => (
        <View style={styles.row}>
          {row.items.map((deck, index) => (
            <LibraryDeckCell
              key={deck.id}
              deck={deck}
              searchQuery={searchQuery}
              testID={`${testIDPrefix}${rowIndex * columns + index}`}
              style={styles.cell}
              onPress={onDeckPress}
              onCardPreviewPress={onCardPreviewPress}
            />
          ))}
          {row.items.length < columns && <View style={styles.cell} />}
        </View>
      )}
    />
  )
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    row: {
      ...createColumnStyle(context),
      flexDirection: 'row',
      gap: Spacing.Three,
      paddingBottom: Spacing.Three,
    },
    cell: { flex: 1, flexBasis: 0 },
  })
