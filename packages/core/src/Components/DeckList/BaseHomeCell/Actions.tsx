import { IS_WEB } from '@core/Platform/Flags'
import { SwipeableRow } from '@core/Platform/SwipeableRow'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { HomeCellAction } from './HomeCellAction'
import { getRightActionsWidth, RightActionButtons } from './RightActionButtons'

type Props = { children: ReactNode; buttons: readonly HomeCellAction[] }

/** Phones and tablets show a row's actions when it is dragged to the left. In a browser the row has a menu. */
export function Actions({ children, buttons }: Props) {
  if (IS_WEB || buttons.length === 0) return <View>{children}</View>
  return (
    <SwipeableRow
      actionsWidth={getRightActionsWidth(buttons.length)}
      renderActions={close => <RightActionButtons buttons={buttons} onButtonPress={close} />}
    >
      {children}
    </SwipeableRow>
  )
}
