import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useBoolean } from '../Hooks/useBoolean'
import type { ShortcutType } from '../KeyboardShortcuts/ShortcutType'
import { ShortcutTooltip } from './ShortcutTooltip'

type Props = { shortcutType: ShortcutType; anchorStyle?: StyleProp<ViewStyle>; children?: ReactNode }

/** Names the keys of a group of controls while the pointer is over it. */
export function ShortcutTooltipWrapper({ shortcutType, anchorStyle, children }: Props) {
  const [isVisible, show, hide] = useBoolean()

  if (!IS_WEB) return <View style={anchorStyle}>{children}</View>
  return (
    <ShortcutTooltip
      shortcutType={shortcutType}
      anchorStyle={anchorStyle}
      isVisible={isVisible}
      onAnchorHoverIn={show}
      onAnchorHoverOut={hide}
    >
      {children}
    </ShortcutTooltip>
  )
}
