import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { type ReactNode, type Ref, useLayoutEffect } from 'react'
import {
  Keyboard,
  type ScrollView as PlatformScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { CloseButton } from '../Buttons/CloseButton/CloseButton'
import { FocusAwareStatusBar } from '../FocusAwareStatusBar/FocusAwareStatusBar'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'
import { KeyboardSpacer } from '../KeyboardSpacer/KeyboardSpacer'
import type { ModalAnimation } from '../Modal/constants'
import { Modal } from '../Modal/Modal'
import { ScrollView } from '../ScrollView/ScrollView'
import { createFixedTheme, ThemeContext } from '../Themes/ThemeContext'
import type { ThemeID } from '../Themes/ThemeID'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { BulletinHeader } from './BulletinHeader'
import { BulletinSpinner } from './BulletinSpinner'
import { ANIMATION_DURATION, type BulletinWebSize, MODAL_ANIMATION } from './constants'
import { type BulletinBackgroundType, createStyles } from './createStyles'

export type BulletinProps = {
  isVisible: boolean
  /** The user asks to close; the owner then sets `isVisible` to false. */
  onClose?: () => void
  onShow?: () => void
  title?: string
  leftItem?: ReactNode
  isHeaderHidden?: boolean
  isHeaderOverlay?: boolean
  shouldForceEnableContentTopPadding?: boolean
  backgroundType?: BulletinBackgroundType
  /** The sheet floats as a card instead of touching the screen's edges. */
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
  /** The theme of what stands inside the sheet. */
  forceThemeID?: ThemeID
  children?: ReactNode
}

const stripTags = (text: string) => text.replace(/<\/?\w+>/g, '')

/** The app's sheet: it rises from the lower edge on phones and tablets, and is a dialog in a browser. */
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
                  accessibilityLabel="bulletin_close_button"
                  spokenName={CoreI18n.t('Common_Close')}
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
        accessibilityLabel={title && stripTags(title)}
        style={[styles.placement, props.style]}
      >
        {forceThemeID ? <ThemeContext value={createFixedTheme(forceThemeID)}>{sheet}</ThemeContext> : sheet}
      </Modal>
    </>
  )
}
