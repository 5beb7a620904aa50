import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_IOS, IS_WEB } from '@core/Platform/Flags'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { HeaderHeightContext } from '@react-navigation/elements'
import { type ReactNode, useContext } from 'react'
import { KeyboardAvoidingView, type StyleProp, View, type ViewStyle } from 'react-native'
import { TABLET_CARD_PADDING_TOP, TYPE_IN_ANSWER_BUTTON_SIZE } from './learningConstants'

/** The offline bar moves the screen down. */
const useOfflineKeyboardExtraSpacing = () => (useIsInternetConnected() ? Spacing.Zero : Spacing.Six)

/** Keeps the card and the typed answer above a phone's keyboard. */
export function KeyboardAvoidingCard({
  children,
  style,
}: {
  children: ReactNode
  style?: StyleProp<ViewStyle>
}) {
  const isTablet = useIsTablet()
  const { bottom } = useSafeAreaInsets()
  const headerHeight = useContext(HeaderHeightContext) ?? 0
  const extraSpacing = useOfflineKeyboardExtraSpacing()
  if (IS_WEB) return <View style={style}>{children}</View>

  const offset = IS_IOS
    ? headerHeight + (isTablet ? TABLET_CARD_PADDING_TOP : 0)
    : bottom + TYPE_IN_ANSWER_BUTTON_SIZE
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={offset + extraSpacing} style={style}>
      {children}
    </KeyboardAvoidingView>
  )
}
