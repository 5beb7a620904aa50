import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import type { RefObject } from 'react'
import type { TabIconHandle } from './TabIcon'

type Props = BottomTabBarButtonProps & {
  icon: RefObject<TabIconHandle | null>
  /** The identifier for tests. */
  label: string
}

export function TabBarButton({ icon, label, onPress, style, children, 'aria-selected': isSelected }: Props) {
  // The tab bar's handler ignores the event.
  const selectTab = onPress as (() => void) | null | undefined
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      accessibilityLabel={label}
      role="tab"
      aria-selected={isSelected}
      style={[style, { flex: 1 }]}
      onPress={() => {
        // A press on the open tab changes nothing else, so the icon's animation confirms it.
        if (isSelected) icon.current?.play()
        selectTab?.()
      }}
    >
      {children}
    </TouchableOpacity>
  )
}
