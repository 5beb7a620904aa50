import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import type { RefObject } from 'react'
import type { TabIconHandle } from './TabIcon'

/** `key` names the button for tests and screen readers. */
export function createTabBarButton(icon: RefObject<TabIconHandle | null>, key: string) {
  const label = `tab_bar_${key}`

  return function TabBarButton({
    onPress,
    style,
    children,
    'aria-selected': isSelected,
  }: BottomTabBarButtonProps) {
    // The tab bar's own handler looks at no event.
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
          // Nothing else tells that a press on the tab that shows already was felt.
          if (isSelected) icon.current?.play()
          selectTab?.()
        }}
      >
        {children}
      </TouchableOpacity>
    )
  }
}
