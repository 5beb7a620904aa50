import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import type { RefObject } from 'react'
import type { TabIconHandle } from './TabIcon'

type Props = BottomTabBarButtonProps & {
  icon: RefObject<TabIconHandle | null>
  /** The name for tests and screen readers. */
  label: string
}

export function TabBarButton({ icon, label, onPress, style, children, 'aria-selected': isSelected }: Props) {
  // The tab bar's handler ignores the event.
  const selectTab = onPress as (() => void) | null | undefined
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      accessibilityLabel={label}
      testID={label}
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
