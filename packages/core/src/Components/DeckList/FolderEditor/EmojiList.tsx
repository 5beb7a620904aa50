import { DraggableList } from '@core/Components/Common/DraggableList/DraggableList'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { utf16FromChar } from './charFromUtf16'
import { Emoji } from './Emoji'
import { type EmojiCategory, findEmojis } from './emojiCategories'
import type { EmojiWords } from './loadEmojiWords'

/** The approximate width of a cell. Cells share the whole width of the list. */
const EMOJI_SIZE = 60

type Props = {
  category: EmojiCategory
  searchQuery: string
  ownWords: EmojiWords | undefined
  onEmojiPress: (identifier: string) => void
}

function createRows(emojis: readonly string[], columns: number): string[][] {
  const numberOfRows = Math.ceil(emojis.length / columns)
  return Array.from({ length: numberOfRows }, (_, row) => emojis.slice(row * columns, (row + 1) * columns))
}

export function EmojiList({ category, searchQuery, ownWords, onEmojiPress }: Props) {
  const [width, setWidth] = useState(0)
  const columns = Math.max(Math.round(width / EMOJI_SIZE), 1)
  const size = Math.floor(width / columns)
  const rows = useMemo(
    () => createRows(findEmojis(category, searchQuery, ownWords), columns),
    [category, searchQuery, ownWords, columns],
  )

  return (
    <View style={styles.list} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <DraggableList
          // A new list starts at its top.
          key={`${category} ${searchQuery} ${columns}`}
          items={rows}
          keyExtractor={([first = '']) => first}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item: row }) => (
            <View style={styles.row}>
              {row.map(emoji => (
                <TouchableOpacity
                  key={emoji}
                  accessibilityLabel="button_emoji"
                  isPressInScaleEnabled
                  style={[styles.cell, { width: size, height: size }]}
                  onPress={() => onEmojiPress(utf16FromChar(emoji))}
                >
                  <Emoji size={size * EMOJI_SHARE}>{emoji}</Emoji>
                </TouchableOpacity>
              ))}
            </View>
          )}
        />
      )}
    </View>
  )
}

const EMOJI_SHARE = 0.58

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { flexDirection: 'row' },
  cell: { alignItems: 'center', justifyContent: 'center' },
})
