import { APIStorage } from '@core/API/APIStorage'
import { Config } from '@core/Config/Config'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { EmbedIcon, SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { useSyncStorage } from '@core/Storage/hooks/useSyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { selectIsOfflineTestEnabled, setIsOfflineTestEnabledAction } from '@core/Store/Offline/OfflineSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { clamp } from '@core/Utils/clamp'
import { NavigationContainerRefContext } from '@react-navigation/native'
import { useContext, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { useIsDebugOverlayVisible } from './debugOverlayState'
import { startNetworkLog } from './networkLog'

startNetworkLog()

const PANEL_WIDTH = 32
const EDGE = Spacing.One
/** Points that a finger moves before a tap becomes a drag. */
const DRAG_START = 5
/** Milliseconds after a drag in which browsers may still send a press. */
const RELEASE = 100
const TOP_LIMIT = 100
const BOTTOM_LIMIT = 200

type Point = { x: number; y: number }

/** Lets the panel be dragged. It snaps to the nearer side, stays clear of the bars and remembers its position. */
function useDrag() {
  const { width, height } = useWindowDimensions()
  const right = width - EDGE - PANEL_WIDTH
  const [stored, store] = useSyncStorage<Point>(SyncStorageKey.DebugOverlayPosition)
  const [shift, setShift] = useState<Point>()
  const isDragged = useRef(false)
  const { x, y } = stored ?? { x: right, y: 0.7 * height }

  const settle = useLatestCallback((dx: number, dy: number) => {
    store({
      x: x + dx < (EDGE + right) / 2 ? EDGE : right,
      y: clamp(y + dy, TOP_LIMIT, height - BOTTOM_LIMIT),
    })
    setShift(undefined)
  })
  const drag = Gesture.Pan()
    .minDistance(DRAG_START)
    .runOnJS(true)
    .onStart(() => {
      isDragged.current = true
    })
    .onUpdate(({ translationX, translationY }) => setShift({ x: translationX, y: translationY }))
    .onEnd(({ translationX, translationY }) => settle(translationX, translationY))
    .onFinalize(() => {
      setTimeout(() => {
        isDragged.current = false
      }, RELEASE)
    })
  /** In browsers the end of a drag also presses the button under the finger. */
  const onTap = (act: () => void) => () => {
    if (!isDragged.current) act()
  }
  const place = { left: x + (shift?.x ?? 0), top: y + (shift?.y ?? 0) }
  return { drag, onTap, isMoving: shift !== undefined, place }
}

function Panel() {
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const navigation = useContext(NavigationContainerRefContext)
  const isOfflineTestEnabled = useAppSelector(selectIsOfflineTestEnabled)
  const [isLogging, setIsLogging] = usePersistedBooleanState(SyncStorageKey.IsApiLoggingEnabled, false)
  const { drag, onTap, isMoving, place } = useDrag()
  const getColor = (isOn: boolean) => (isOn ? 'system.success' : 'system.error')

  const toggleMenu = () => {
    if (navigation?.getCurrentRoute()?.name === 'DebugHome') navigation.goBack()
    else navigation?.navigate('Debug')
  }
  return (
    <GestureDetector gesture={drag}>
      <MotionView style={[styles.panel, place, isMoving ? motionStyles.dragged : motionStyles.resting]}>
        <TouchableIcon
          icon={EmbedIcon}
          colorToken={getColor(isLogging)}
          accessibilityLabel="debug_overlay_api_logging"
          style={styles.button}
          onPress={onTap(() => setIsLogging(!isLogging))}
        />
        <Separator style={styles.separator} />
        <TouchableIcon
          icon={NoInternetIcon}
          colorToken={getColor(isOfflineTestEnabled)}
          accessibilityLabel="debug_overlay_offline_test"
          style={styles.button}
          onPress={onTap(() => dispatch(setIsOfflineTestEnabledAction(!isOfflineTestEnabled)))}
        />
        <Separator style={styles.separator} />
        <TouchableIcon
          icon={SettingsIcon}
          colorToken="system.primary"
          accessibilityLabel="debug_overlay_menu"
          style={styles.button}
          onPress={onTap(toggleMenu)}
        />
      </MotionView>
    </GestureDetector>
  )
}

/** Addresses in the app's own domain are shortened to their first part. */
function getServiceName() {
  const environment = APIStorage.getEnvironment()
  const override = APIStorage.getApiUrlOverride()
  if (!override) return environment === 'production' ? undefined : environment
  return override.includes(Config.domain) ? /\/\/([^.]+)/.exec(override)?.[1] : override
}

/** Shows the service in use, unless it is the production service. */
function APIEnvBadge() {
  const styles = useStyles(createStyles)
  const { top } = useSafeAreaInsets()
  const name = getServiceName()
  if (!name) return null
  return (
    <View pointerEvents="none" style={[styles.badge, { top: Math.max(top - Spacing.Two, Spacing.One) }]}>
      <Text style={styles.badgeText}>{name}</Text>
    </View>
  )
}

/** The panel above every screen, for testers. */
export default function DebugOverlay() {
  const [isVisible] = useIsDebugOverlayVisible()
  return (
    <>
      {isVisible && <Panel />}
      <APIEnvBadge />
    </>
  )
}

const motionStyles = createMotionStyles({
  dragged: { opacity: 1, transitionProperty: 'opacity', transitionDuration: 150 },
  resting: {
    opacity: 0.6,
    transitionProperty: ['opacity', 'left', 'top'],
    transitionDuration: [150, 300, 300],
    transitionTimingFunction: 'ease-out',
  },
})

const createStyles = ({ colors, shadows }: StyleContext) =>
  StyleSheet.create({
    panel: {
      position: 'absolute',
      width: PANEL_WIDTH,
      borderRadius: Radius.XS,
      backgroundColor: colors.system.surface,
      zIndex: ZIndex.three,
      ...shadows.small,
    },
    button: { width: PANEL_WIDTH, height: PANEL_WIDTH, alignItems: 'center', justifyContent: 'center' },
    separator: { marginHorizontal: Spacing.One },
    badge: {
      position: 'absolute',
      alignSelf: 'center',
      paddingHorizontal: Spacing.One,
      paddingVertical: Spacing.Half,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.primary,
      zIndex: ZIndex.four,
    },
    badgeText: { fontSize: 10, color: colors.constants.white },
  })
