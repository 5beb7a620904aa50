import { IS_IOS, IS_WEB, IS_WEB_MOBILE } from '@core/Platform/Flags'
import { type ReactNode, type Ref, useLayoutEffect } from 'react'
import {
  Keyboard,
  type ScrollView as PlatformScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import type { EdgeInsets } from 'react-native-safe-area-context'
import { CloseButton } from '../Buttons/CloseButton/CloseButton'
import { FocusAwareStatusBar } from '../FocusAwareStatusBar/FocusAwareStatusBar'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'
import { KeyboardSpacer } from '../KeyboardSpacer/KeyboardSpacer'
import type { ModalAnimation } from '../Modal/constants'
import { Modal } from '../Modal/Modal'
import { ScrollView } from '../ScrollView/ScrollView'
import type { StyleContext } from '../Themes/StyleContext'
import { createFixedTheme, ThemeContext } from '../Themes/ThemeContext'
import type { ThemeID } from '../Themes/ThemeID'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import { BulletinHeader } from './BulletinHeader'
import { BulletinSpinner } from './BulletinSpinner'
import {
  ANIMATION_DURATION,
  BORDER_RADIUS,
  type BulletinWebSize,
  MODAL_ANIMATION,
  POPUP_PADDING,
} from './constants'
import { getResponsiveContentWidth } from './getResponsiveContentWidth'

type BulletinBackgroundType = 'surface' | 'surface2' | 'background'

type BulletinLook = {
  backgroundType: BulletinBackgroundType
  /** Shows the sheet as a card with space around it. */
  isFloating: boolean
  isHeightCapped: boolean
  hasTopPadding: boolean
  webSize: BulletinWebSize
  insets: EdgeInsets
}

const MAX_HEIGHT = '90%'

const getBackground = ({ system, surface }: ThemeColors, type: BulletinBackgroundType) =>
  ({ surface: system.surface, surface2: surface.surface2, background: system.background })[type]

function getWebFrame(webSize: BulletinWebSize, windowWidth: number) {
  const isFull = webSize === 'full'
  return {
    width: getResponsiveContentWidth(webSize, windowWidth),
    maxHeight: isFull ? '100%' : MAX_HEIGHT,
    height: isFull ? '100%' : undefined,
    borderRadius: isFull ? Radius.None : BORDER_RADIUS,
  } as const
}

function getSheetFrame({ isFloating, isHeightCapped }: BulletinLook) {
  const bottomRadius = isFloating ? BORDER_RADIUS : Radius.None
  return {
    maxHeight: isHeightCapped ? MAX_HEIGHT : undefined,
    borderTopLeftRadius: BORDER_RADIUS,
    borderTopRightRadius: BORDER_RADIUS,
    borderBottomLeftRadius: bottomRadius,
    borderBottomRightRadius: bottomRadius,
  } as const
}

const createStyles =
  (look: BulletinLook) =>
  ({ colors, isTablet, width, shadows }: StyleContext) => {
    const { insets, isFloating } = look
    const topSpace = isTablet ? insets.top * 1.5 : insets.top + Spacing.Five

    return StyleSheet.create({
      placement: IS_WEB
        ? { justifyContent: 'center', alignItems: 'center', margin: IS_WEB_MOBILE ? Spacing.Two : 0 }
        : {},
      topSpace: { marginTop: IS_WEB ? 0 : topSpace },
      container: {
        flexShrink: 1,
        backgroundColor: getBackground(colors, look.backgroundType),
        // iOS draws no shadow for clipped views.
        overflow: IS_IOS ? undefined : 'hidden',
        paddingBottom: isFloating ? 0 : insets.bottom,
        marginBottom: isFloating ? insets.bottom + Spacing.Two : 0,
        marginHorizontal: isFloating ? Spacing.Two : 0,
        ...(IS_WEB ? { ...getWebFrame(look.webSize, width), ...shadows.large } : getSheetFrame(look)),
      },
      content: {
        flexShrink: 1,
        padding: POPUP_PADDING,
        paddingTop: look.hasTopPadding ? POPUP_PADDING : 0,
        // Scrolls in low windows.
        ...(IS_WEB && { overflowY: 'auto' }),
      },
      scroll: { flexGrow: 0, flexShrink: 1 },
      // Shrinking would remove the padding at its end.
      scrolledContent: { flexShrink: 0 },
    })
  }

export type BulletinProps = {
  isVisible: boolean
  /** Called when the user wants to close the sheet. The caller then sets `isVisible` to false. */
  onClose?: () => void
  onShow?: () => void
  title?: string
  /** The name for screen readers, if the sheet has no title. */
  accessibilityLabel?: string
  /** Names the close button for tests. */
  closeButtonLabel?: string
  leftItem?: ReactNode
  isHeaderHidden?: boolean
  isHeaderOverlay?: boolean
  shouldForceEnableContentTopPadding?: boolean
  backgroundType?: BulletinBackgroundType
  /** Shows the sheet as a card with space around it. */
  withContainerPadding?: boolean
  withScrollView?: boolean
  scrollViewRef?: Ref<PlatformScrollView>
  isFullHeight?: boolean
  footer?: ReactNode
  isKeyboardAvoidingDisabled?: boolean
  keyboardTopSpacing?: number
  isSwipeDisabled?: boolean
  isBackdropTouchableDisabled?: boolean
  modalAnimation?: ModalAnimation
  webSize?: BulletinWebSize
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  hostName?: string
  /** The theme of the sheet's content. */
  forceThemeID?: ThemeID
  children?: ReactNode
}

const stripTags = (text: string) => text.replace(/<\/?\w+>/g, '')

/** The app's sheet: at the lower edge on phones and tablets, a dialog in browsers. */
export function Bulletin(props: BulletinProps) {
  const { isVisible, onClose, title, forceThemeID, children, backgroundType = 'surface' } = props
  const insets = useSafeAreaInsets()
  const hasHeader = (title !== undefined || onClose !== undefined) && !props.isHeaderHidden
  const hasTitle = hasHeader && title !== undefined

  const styles = useStylesArgs(createStyles, [
    {
      backgroundType,
      insets,
      isFloating: props.withContainerPadding ?? false,
      isHeightCapped: Boolean(props.withScrollView || props.isFullHeight),
      hasTopPadding: hasTitle || Boolean(props.shouldForceEnableContentTopPadding),
      webSize: props.webSize ?? 'medium',
    },
  ])

  useLayoutEffect(() => {
    if (isVisible && !IS_WEB) Keyboard.dismiss()
  }, [isVisible])

  const contentStyle = [styles.content, props.contentStyle]
  const sheet = (
    <>
      <View style={styles.topSpace} pointerEvents="none" />
      <View style={[styles.container, props.contentContainerStyle]}>
        {hasHeader && (
          <BulletinHeader
            leftItem={props.leftItem}
            title={title}
            isOverlay={props.isHeaderOverlay}
            shouldHideSeparator={!hasTitle}
            rightItem={
              onClose && (
                <CloseButton
                  accessibilityLabel={props.closeButtonLabel ?? 'bulletin_close_button'}
                  type={backgroundType === 'surface' ? 'secondary' : 'secondaryLight'}
                  onPress={onClose}
                />
              )
            }
          />
        )}
        {props.withScrollView ? (
          <ScrollView
            scrollRef={props.scrollViewRef}
            keyboardShouldPersistTaps="handled"
            style={styles.scroll}
            contentContainerStyle={[contentStyle, styles.scrolledContent]}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={contentStyle}>{children}</View>
        )}
        {props.footer}
        {!IS_WEB && !props.isKeyboardAvoidingDisabled && (
          <KeyboardSpacer topSpacing={props.keyboardTopSpacing ?? -insets.bottom} />
        )}
      </View>
      {!IS_WEB && <BulletinSpinner />}
    </>
  )

  return (
    <>
      {isVisible && <FocusAwareStatusBar barStyle="light-content" />}
      <Modal
        isVisible={isVisible}
        animation={props.modalAnimation ?? MODAL_ANIMATION}
        animationInTiming={ANIMATION_DURATION}
        animationOutTiming={ANIMATION_DURATION}
        onBackButtonPress={onClose}
        onBackdropPress={props.isBackdropTouchableDisabled ? undefined : onClose}
        onSwipeComplete={onClose}
        isSwipeDisabled={props.isSwipeDisabled}
        onModalShow={props.onShow}
        hostName={props.hostName}
        accessibilityLabel={title ? stripTags(title) : props.accessibilityLabel}
        style={[styles.placement, props.style]}
      >
        {forceThemeID ? <ThemeContext value={createFixedTheme(forceThemeID)}>{sheet}</ThemeContext> : sheet}
      </Modal>
    </>
  )
}
