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
import { LibraryDeckCell } from './LibraryDeckCell'

type Row = { id: string; decks: { deck: LibraryDeck; index: number }[] }

type Props = Pick<
  AdvancedFlatListProps<Row>,
  | 'contentState'
  | 'onTryAgain'
  | 'ListHeaderComponent'
  | 'emptyPlaceholder'
  | 'emptyPlaceholderIcon'
  | 'slideInActivityIndicatorPosition'
> & {
  decks: readonly LibraryDeck[]
  searchQuery?: string
  /** The place in the list follows it. */
  testIDPrefix: string
  onDeckPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
}

/** Decks one below the other, or two in a row where there is room. */
export function LibraryDecksGrid(props: Props) {
  const { decks, searchQuery, testIDPrefix, onDeckPress, onCardPreviewPress, ...listProps } = props
  const columns = useStyleContext().width > TABLET_CONTAINER_MAX_WIDTH_INT ? 2 : 1
  const styles = useStyles(createStyles)

  const rows: Row[] = []
  decks.forEach((deck, index) => {
    if (index % columns === 0) rows.push({ id: String(deck.id), decks: [] })
    rows.at(-1)?.decks.push({ deck, index })
  })
  const renderRow = ({ item }: { item: Row }) => (
    <View style={styles.row}>
      {item.decks.map(({ deck, index }) => (
        <LibraryDeckCell
          key={deck.id}
          deck={deck}
          searchQuery={searchQuery}
          testID={`${testIDPrefix}${index}`}
          style={styles.cell}
          onPress={onDeckPress}
          onCardPreviewPress={onCardPreviewPress}
        />
      ))}
      {item.decks.length < columns && <View style={styles.cell} />}
    </View>
  )
  return (
    <AdvancedFlatList
      {...listProps}
      data={rows}
      renderItem={renderRow}
      // A found deck opens at the first tap, with the keyboard still there.
      keyboardShouldPersistTaps="handled"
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
