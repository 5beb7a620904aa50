import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { DEFAULT_ICON_SIZE } from '@core/DesignSystem/Icons/constants'
import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useShortcuts } from '@core/DesignSystem/KeyboardShortcuts/useShortcuts'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { SlideIn } from '@core/DesignSystem/SlideIn/SlideIn'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useEffect, useMemo, useRef, useState } from 'react'
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native'
import { createStyles, type SearchBarSize } from './createStyles'

type Props = {
  /** Taken over whenever it changes. */
  value?: string
  onChangeText: (text: string) => void
  placeholder?: string
  isLoading?: boolean
  size?: SearchBarSize
  /** "absolute": as wide as the window. */
  sizingMode?: 'absolute'
  isAutoFocusEnabled?: boolean
  /** When given, it alone decides whether Cancel shows. */
  isCancelAlwaysVisible?: boolean
  isDisabled?: boolean
  onFocus?: () => void
  onBlur?: () => void
  onCancel?: () => void
  containerStyle?: StyleProp<ViewStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
}

const LARGE_ICON_SIZE = 28

export function SearchBar(props: Props) {
  const { value = '', onChangeText, size = 'default', isDisabled = false, isCancelAlwaysVisible } = props
  const inputRef = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  const [text, setText] = useState(value)
  useEffect(() => setText(value), [value])

  const change = (next: string) => {
    setText(next)
    onChangeText(next)
  }

  const searchShortcut = useMemo(
    () => ({ type: ShortcutType.Search, handler: () => inputRef.current?.focus() }),
    [],
  )
  useShortcuts(searchShortcut)

  const isFilled = text !== ''
  const isActive = isFocused || isFilled
  const styles = useStylesArgs(createStyles, [size, props.sizingMode, isFocused, isActive, isDisabled])
  const { text: textColors, system } = useTheme().colors
  const iconSize = size === 'large' ? LARGE_ICON_SIZE : DEFAULT_ICON_SIZE

  return (
    <View style={[styles.bar, props.containerStyle]} accessibilityRole="search">
      <View
        testID="search_bar_container"
        style={[styles.field, props.inputContainerStyle, styles.background]}
      >
        <SearchIcon
          size={iconSize}
          colorToken={isDisabled ? 'system.onSurfaceDisabled' : 'system.onSurfaceSecondary'}
        />
        <TextInput
          ref={inputRef}
          style={styles.input}
          value={text}
          onChangeText={change}
          placeholder={props.placeholder}
          placeholderTextColor={isDisabled || isActive ? textColors.disabled : textColors.secondary}
          selectionColor={system.primary}
          clearButtonMode="never"
          inputMode="search"
          enterKeyHint="search"
          aria-label={props.placeholder}
          editable={!isDisabled}
          autoFocus={props.isAutoFocusEnabled}
          onFocus={() => {
            if (isDisabled) return
            setIsFocused(true)
            props.onFocus?.()
          }}
          onBlur={() => {
            if (isDisabled) return
            setIsFocused(false)
            props.onBlur?.()
          }}
        />
        {props.isLoading && <ActivityIndicator size="small" withNoPaddings style={styles.loader} />}
        {isFilled && (
          <TouchableIcon
            accessibilityLabel="search_bar_clear_input_button"
            icon={<CloseIcon size={iconSize} colorToken="system.onSurfaceSecondary" />}
            isDisabled={isDisabled}
            onPress={() => {
              change('')
              inputRef.current?.focus()
            }}
          />
        )}
      </View>
      <SlideIn isVisible={isCancelAlwaysVisible ?? isActive}>
        <TouchableOpacity
          accessibilityLabel="search_bar_cancel_search_button"
          // Beside an empty field it goes with the focus, and would take it along.
          tabIndex={isCancelAlwaysVisible || isFilled ? 0 : -1}
          style={styles.cancel}
          onPress={() => {
            inputRef.current?.blur()
            change('')
            props.onCancel?.()
          }}
        >
          <Text style={styles.cancelText}>{CoreI18n.t('Common_Cancel')}</Text>
        </TouchableOpacity>
      </SlideIn>
    </View>
  )
}
