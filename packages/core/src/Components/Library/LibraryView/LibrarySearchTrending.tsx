import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { TrendingIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { KEEP_FOCUS } from '@core/Platform/KeyboardFocus/keepFocus'
import {
  selectLibrarySearchTrending,
  selectLibrarySearchTrendingContentState,
} from '@core/Store/Library/LibrarySelectors'
import { librarySearchTrendingAction } from '@core/Store/Library/LibrarySlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'

type Props = {
  /** The view stays mounted during a search, so that it need not load again. */
  isVisible: boolean
  onSearchTrendingSelect: (text: string) => void
}

/** Popular searches, shown over the library until the user types. */
export function LibrarySearchTrending({ isVisible, onSearchTrendingSelect }: Props) {
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const searches = useAppSelector(selectLibrarySearchTrending)
  const { state, error } = useAppSelector(selectLibrarySearchTrendingContentState)
  const load = () => dispatch(librarySearchTrendingAction())
  useEffect(() => {
    dispatch(librarySearchTrendingAction())
  }, [dispatch])

  if (!isVisible) return null
  // A new library has no searches yet: its decks stay visible.
  if (!searches.length && (state === 'success' || state === 'notStarted')) return null
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]} {...KEEP_FOCUS}>
      <ScrollView
        withKeyboardSpacer
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.header}>
          <Text style={styles.caption}>{CoreI18n.t('Library_searchTrending_header')}</Text>
          {state === 'loading' && <ActivityIndicator size="small" withNoPaddings />}
        </View>
        {state === 'failed' ? (
          <LoadingError error={error} onTryAgain={load} />
        ) : (
          searches.map(search => (
            <TouchableOpacity
              key={search}
              accessibilityLabel="trending_cell"
              style={styles.cell}
              onPress={() => onSearchTrendingSelect(search)}
            >
              <TrendingIcon size={20} colorToken="text.secondary" />
              <Text style={styles.search}>{search}</Text>
            </TouchableOpacity>
          ))
        )}
      </ScrollView>
    </View>
  )
}

const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  return StyleSheet.create({
    layer: { backgroundColor: colors.system.background },
    content: { ...createColumnStyle(context), paddingVertical: Spacing.Two },
    header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    caption: { ...fonts.heading.h4, color: colors.text.secondary },
    cell: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three, paddingVertical: Spacing.Three },
    search: { ...fonts.paragraph.medium, flex: 1, color: colors.text.primary },
  })
}
