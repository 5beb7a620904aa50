import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CloseIcon, DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ValidatedIcon } from '@core/DesignSystem/Icons/ValidatedIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { createFixedTheme, ThemeContext } from '@core/DesignSystem/Themes/ThemeContext'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { RearrangingView } from '@core/Platform/RearrangingView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { announce } from '@core/Platform/ScreenReader'
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { getToastLook, TOAST_TYPE_TO_COLOR_TOKEN_MAP } from './getToastLook'
import type { ToastCloseReason, ToastData, ToastType } from './Toast'

const PADDING = { small: Spacing.Two, large: Spacing.Four }

const createStyles =
  (
    type: NonNullable<ToastData['type']>,
    size: NonNullable<ToastData['size']>,
    closeButtonPosition: ToastData['closeButtonPosition'],
  ) =>
  ({ colors, fonts, shadows }: StyleContext) => {
    const look = getToastLook(type, colors)
    return StyleSheet.create({
      toast: {
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: Spacing.Four,
        paddingVertical: PADDING[size],
        borderRadius: Radius.L,
        backgroundColor: look.background,
        ...(look.border && { borderWidth: 1, borderColor: look.border }),
        ...shadows.medium,
      },
      texts: { flex: 1, gap: Spacing.Half, marginRight: Spacing.Two },
      textsAfterIcon: { marginLeft: PADDING[size] },
      title: { ...fonts.paragraph.medium, color: look.title },
      subtitle: { ...fonts.caption.medium, color: look.subtitle },
      link: { alignSelf: 'flex-start', marginTop: Spacing.Half },
      cross: { alignSelf: closeButtonPosition === 'top' ? 'flex-start' : 'center' },
    })
  }

const DEFAULT_TIMEOUT = 3000
const ANIMATE_IN_CONFIG = IS_WEB ? { speed: 16, bounciness: 4 } : { speed: 12, bounciness: 8 }
const ANIMATE_OUT_CONFIG = IS_WEB ? { speed: 16, bounciness: 4 } : { speed: 5, bounciness: 2 }

/**
 * Toasts with a pale background in the dark theme. Their links take the light theme's colour, unless the caller sets
 * one.
 */
const PALE_IN_DARK_THEME: ToastType[] = ['default', 'textSecondary']
const LIGHT_THEME = createFixedTheme(ThemeID.light)

type Props = {
  data: ToastData
  isLeaving: boolean
  onClose: (reason: ToastCloseReason) => void
  /** Called when the closing animation has ended. */
  onLeft: () => void
}

export function ToastComponent({ data, isLeaving, onClose, onLeft }: Props) {
  const { type = 'default', size = 'small', icon = DoneIcon, timeout = DEFAULT_TIMEOUT } = data
  const styles = useStylesArgs(createStyles, [type, size, data.closeButtonPosition])
  const theme = useTheme()
  const isLinkOnPaleGround = theme.id === ThemeID.dark && PALE_IN_DARK_THEME.includes(type)
  const linkTheme = isLinkOnPaleGround && !data.ctaColorToken ? LIGHT_THEME : theme
  const isMotionReduced = useReducedMotion()
  const [progress] = useState(() => new Animated.Value(0))
  const closeByTimeout = useLatestCallback(() => onClose('timeout'))
  const reportLeft = useLatestCallback(onLeft)

  const { title, subtitle } = data
  useEffect(() => announce([title, subtitle].filter(Boolean).join(' ')), [title, subtitle])

  useEffect(() => {
    if (!timeout) return
    const timer = setTimeout(closeByTimeout, timeout)
    return () => clearTimeout(timer)
  }, [timeout, closeByTimeout])

  useEffect(() => {
    const animation = Animated.spring(progress, {
      toValue: isLeaving ? 0 : 1,
      ...(isLeaving ? ANIMATE_OUT_CONFIG : ANIMATE_IN_CONFIG),
      // Ends the animation as soon as the toast is out of sight, so that it frees its place.
      restDisplacementThreshold: 0.05,
      restSpeedThreshold: 0.5,
      useNativeDriver: false,
    })
    animation.start(({ finished }) => {
      if (finished && isLeaving) reportLeft()
    })
    return () => animation.stop()
  }, [isLeaving, progress, reportLeft])

  const opacity = progress.interpolate({
    inputRange: [0, 0.3, 1],
    outputRange: [0, 0, 1],
    extrapolate: 'clamp',
  })
  const scale = isMotionReduced ? 1 : progress.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] })

  return (
    <RearrangingView pointerEvents={isLeaving ? 'none' : 'auto'}>
      <Animated.View style={[styles.toast, { opacity, transform: [{ scale }] }]}>
        {icon !== null && (
          <ValidatedIcon icon={icon} size={24} colorToken={TOAST_TYPE_TO_COLOR_TOKEN_MAP[type]} />
        )}
        <View style={[styles.texts, icon !== null && styles.textsAfterIcon]}>
          <Text style={styles.title}>{title}</Text>
          {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          {!!data.ctaTitle && (
            <ThemeContext value={linkTheme}>
              <LinkButton
                accessibilityLabel="toast_cta"
                title={data.ctaTitle}
                colorToken={data.ctaColorToken}
                style={styles.link}
                isUnderlined
                isPressInScaleEnabled={false}
                onPress={() => {
                  data.onCTAPress?.()
                  onClose('cta')
                }}
              />
            </ThemeContext>
          )}
        </View>
        <TouchableIcon
          accessibilityLabel="toast_close"
          spokenName={CoreI18n.t('Common_Close')}
          icon={CloseIcon}
          colorToken="system.onSurfaceDisabled"
          hitSlop={10}
          style={styles.cross}
          onPress={() => onClose('cross')}
        />
      </Animated.View>
    </RearrangingView>
  )
}
