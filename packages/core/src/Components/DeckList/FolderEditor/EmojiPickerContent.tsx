import { SearchBar } from '@core/Components/Common/SearchBar/SearchBar'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { LogWarn } from '@core/Services/CrashReporting/Log'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmojiList } from './EmojiList'
import { EMOJI_PICKER_DEFAULT_CATEGORY, EMOJI_TABS, type EmojiCategory } from './emojiCategories'
import { type EmojiWords, loadEmojiWords } from './loadEmojiWords'

/** The content of the picker with all emojis, loaded when it first opens. */
export default function EmojiPickerContent({ onEmojiPress }: { onEmojiPress: (identifier: string) => void }) {
  const [category, setCategory] = useState<EmojiCategory>(EMOJI_PICKER_DEFAULT_CATEGORY)
  const [searchQuery, setSearchQuery] = useState('')
  const [ownWords, setOwnWords] = useState<EmojiWords>()
  useEffect(() => {
    loadEmojiWords().then(setOwnWords, LogWarn)
  }, [])
  return (
    <>
      <SearchBar
        isCancelAlwaysVisible={false}
        containerStyle={styles.search}
        placeholder={CoreI18n.t('EmojiPicker_Placeholder_SearchEmoji')}
        value={searchQuery}
        onChangeText={setSearchQuery}
      />
      <EmojiList
        category={category}
        searchQuery={searchQuery.trim()}
        ownWords={ownWords}
        onEmojiPress={onEmojiPress}
      />
      <View style={styles.tabs} role="tablist">
        {EMOJI_TABS.map(({ key, icon, name }) => {
          const isSelected = key === category && searchQuery.trim() === ''
          return (
            <IconButton
              key={key}
              accessibilityLabel={`button_emoji_category_${key}`}
              spokenName={CoreI18n.t(name)}
              role="tab"
              aria-selected={isSelected}
              type={isSelected ? 'secondary' : 'quietFade'}
              icon={icon}
              onPress={() => {
                // Searches include all categories, so choosing one ends the search.
                setSearchQuery('')
                setCategory(key)
              }}
            />
          )
        })}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  search: { marginTop: IS_WEB ? Spacing.Three : 0, marginBottom: Spacing.Two, paddingHorizontal: 0 },
  tabs: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: Spacing.Two },
})
