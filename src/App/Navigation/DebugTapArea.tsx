import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useRef } from 'react'
import { View } from 'react-native'
import type { RootNavigation } from './RootNavigatorParams'
import { HAS_DEBUG_TOOLS, useDebugMenu } from './useDebugMenu'

const TAPS = 10
/** Milliseconds between two taps of a series. */
const LONGEST_PAUSE = 3000

type Props = {
  children: ReactNode
  /** By default the debug menu opens. */
  onOpen?: () => void
}

/** Ten taps anywhere on its content open the debug tools. The taps do what they always do. */
export function DebugTapArea({ children, onOpen }: Props) {
  const { navigate } = useNavigation<RootNavigation>()
  const { requestDebugMenu } = useDebugMenu(onOpen ?? (() => navigate('Debug')))
  const series = useRef({ count: 0, lastAt: 0 })

  const countTap = () => {
    const { count, lastAt } = series.current
    const now = Date.now()
    const next = now - lastAt < LONGEST_PAUSE ? count + 1 : 1
    series.current = { count: next % TAPS, lastAt: now }
    if (next === TAPS) requestDebugMenu()
    return false
  }
  if (!HAS_DEBUG_TOOLS) return children
  return (
    <View style={{ flex: 1 }} onStartShouldSetResponderCapture={countTap}>
      {children}
    </View>
  )
}
