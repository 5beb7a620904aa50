import { IS_WEB } from '@core/Platform/Flags'
import type { ComponentProps, ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useBoolean } from '../Hooks/useBoolean'
import { ShortcutTooltip } from './ShortcutTooltip'

type Props = Pick<ComponentProps<typeof ShortcutTooltip>, 'shortcutType' | 'title'> & {
  anchorStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Shows the shortcuts of a group of controls while the pointer is over it. */
export function ShortcutTooltipWrapper({ anchorStyle, children, ...content }: Props) {
  const [isVisible, show, hide] = useBoolean()

  if (!IS_WEB) return <View style={anchorStyle}>{children}</View>
  return (
    <ShortcutTooltip
      {...content}
      anchorStyle={anchorStyle}
      isVisible={isVisible}
      onAnchorHoverIn={show}
      onAnchorHoverOut={hide}
    >
      {children}
    </ShortcutTooltip>
  )
}
