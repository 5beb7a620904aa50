import { APILoggingService } from '@core/API/APILoggingService'
import { APIStorage } from '@core/API/APIStorage'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { EmbedIcon, NoInternetIcon, SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { MotionView } from '@core/Platform/MotionView'
import { selectIsOfflineTestEnabled, setIsOfflineTestEnabledAction } from '@core/Store/Offline/OfflineSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useNavigation } from '@react-navigation/native'
import { useMemo, useRef, useState } from 'react'
import { PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { RootNavigation } from '../Navigation/RootNavigatorParams'
import { useDebugOverlay } from '../Navigation/useDebugOverlay'

const PANEL_WIDTH = 32
const EDGE = Spacing.One
/** Points that a finger moves before it drags instead of tapping. */
const DRAG_START = 5
const TOP_LIMIT = 100
const BOTTOM_LIMIT = 200

/** Keeps the panel at the nearer side and off the bars. */
function useDrag() {
  const { width, height } = useWindowDimensions()
  const [position, setPosition] = useState({ x: width - EDGE - PANEL_WIDTH, y: 0.7 * height })
  const [shift, setShift] = useState<{ x: number; y: number }>()
  const latest = useRef(position)
  latest.current = position

  const responder = useMemo(() => {
    const settle = (dx: number, dy: number) => {
      const { x, y } = latest.current
      const right = width - EDGE - PANEL_WIDTH
      setPosition({
        x: x + dx < (EDGE + right) / 2 ? EDGE : right,
        y: Math.max(Math.min(y + dy, height - BOTTOM_LIMIT), TOP_LIMIT),
      })
      setShift(undefined)
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > DRAG_START,
      onPanResponderMove: (_, { dx, dy }) => setShift({ x: dx, y: dy }),
      onPanResponderRelease: (_, { dx, dy }) => settle(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => settle(dx, dy),
    })
  }, [width, height])

  const left = position.x + (shift?.x ?? 0)
  const top = position.y + (shift?.y ?? 0)
  return { panHandlers: responder.panHandlers, isDragged: shift !== undefined, place: { left, top } }
}

function Panel() {
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const { navigate } = useNavigation<RootNavigation>()
  const isOfflineTestEnabled = useAppSelector(selectIsOfflineTestEnabled)
  const [isLogging, setIsLogging] = useState(APILoggingService.isLoggingEnabled)
  const { panHandlers, isDragged, place } = useDrag()
  const getColor = (isOn: boolean) => (isOn ? 'system.success' : 'system.error')

  const toggleLogging = () => {
    APILoggingService.setLoggingEnabled(!isLogging)
    setIsLogging(!isLogging)
  }
  return (
    <MotionView {...panHandlers} style={[styles.panel, place, { opacity: isDragged ? 1 : 0.6 }]}>
      <TouchableIcon
        icon={EmbedIcon}
        colorToken={getColor(isLogging)}
        accessibilityLabel="debug_overlay_api_logging"
        onPress={toggleLogging}
      />
      <TouchableIcon
        icon={NoInternetIcon}
        colorToken={getColor(isOfflineTestEnabled)}
        accessibilityLabel="debug_overlay_offline_test"
        onPress={() => dispatch(setIsOfflineTestEnabledAction(!isOfflineTestEnabled))}
      />
      <TouchableIcon
        icon={SettingsIcon}
        colorToken="system.primary"
        accessibilityLabel="debug_overlay_menu"
        onPress={() => navigate('Debug')}
      />
    </MotionView>
  )
}

/** Names the service that the app talks to, unless it is everybody's. */
function APIEnvBadge() {
  const styles = useStyles(createStyles)
  const { top } = useSafeAreaInsets()
  const environment = APIStorage.getEnvironment()
  const label = APIStorage.getApiUrlOverride() ?? (environment === 'production' ? undefined : environment)
  if (!label) return null
  return (
    <View pointerEvents="none" style={[styles.badge, { top: Math.max(top - Spacing.Two, Spacing.One) }]}>
      <Text style={styles.badgeText}>{label}</Text>
    </View>
  )
}

/** What floats above every screen of a tester. */
export default function DebugOverlay() {
  const isVisible = useDebugOverlay(state => state.isVisible)
  return (
    <>
      {isVisible && <Panel />}
      <APIEnvBadge />
    </>
  )
}

const createStyles = ({ colors, shadows }: StyleContext) =>
  StyleSheet.create({
    panel: {
      position: 'absolute',
      width: PANEL_WIDTH,
      gap: Spacing.Two,
      paddingVertical: Spacing.One,
      alignItems: 'center',
      borderRadius: Radius.XS,
      backgroundColor: colors.system.surface,
      zIndex: ZIndex.three,
      ...shadows.small,
    },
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
