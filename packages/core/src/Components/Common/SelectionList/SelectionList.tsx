import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { FlatList } from '@core/DesignSystem/ScrollView/FlatList'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_ANDROID } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { valueKeyExtractor } from '../AdvancedFlatList/keyExtractors'

const createStyles =
  (bottomInset: number) =>
  ({ colors, fonts, isTablet }: StyleContext) =>
    StyleSheet.create({
      content: {
        width: '100%',
        maxWidth: WEB_MAX_CONTENT_WIDTH,
        alignSelf: 'center',
        paddingHorizontal: isTablet ? Spacing.Zero : Spacing.Five,
        paddingBottom: (IS_ANDROID ? Spacing.Twelve : Spacing.Six) + bottomInset,
      },
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: Spacing.Two,
        paddingVertical: Spacing.Three,
      },
      label: { ...fonts.paragraph.medium, flexShrink: 1, color: colors.text.primary },
    })

type SelectionOption<Value> = { label: string; value: Value }

type Props<Value> = {
  data: SelectionOption<Value>[]
  selectedValue?: Value
  onSelect: (option: SelectionOption<Value>) => void
  /** Called after `onSelect`. */
  handleItemPress?: () => void
}

/** A list of languages. Phones show it on its own, since it is too long to stand among other settings. */
export type LanguageChoice = {
  title: string
  data: SelectionOption<string>[]
  selectedValue: string | undefined
  onSelect: (language: string) => void
}

/** A full-height list of options with one chosen. */
export function SelectionList<Value>({ data, selectedValue, onSelect, handleItemPress }: Props<Value>) {
  const isTablet = useIsTablet()
  const { bottom } = useSafeAreaInsets()
  const styles = useStylesArgs(createStyles, [bottom])

  return (
    <FlatList
      role="radiogroup"
      data={data}
      extraData={selectedValue}
      keyExtractor={valueKeyExtractor}
      ItemSeparatorComponent={Separator}
      showsVerticalScrollIndicator={!isTablet}
      contentContainerStyle={styles.content}
      renderItem={({ item }) => (
        <TouchableOpacity
          accessibilityLabel={item.label}
          role="radio"
          aria-checked={item.value === selectedValue}
          style={styles.row}
          onPress={() => {
            onSelect(item)
            handleItemPress?.()
          }}
        >
          <Text style={styles.label}>{item.label}</Text>
          {item.value === selectedValue && <DoneIcon colorToken="system.primary" />}
        </TouchableOpacity>
      )}
    />
  )
}
