import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import type { HorizontalAlignment } from '@core/DesignSystem/Popover/getPopoverPlacement'
import type { PopoverSize } from '@core/DesignSystem/Popover/Popover'
import { Portal } from '@core/DesignSystem/Portal/Portal'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet } from 'react-native'
import { ActionsPopup } from '../ActionsPopup/ActionsPopup'
import type { ActionItem } from '../ActionsPopup/types'

type Point = { top: number; left: number }

export type PopupAtPointHandle = {
  /** The point is relative to the window. */
  showAtPoint: (point: Point, vertical?: 'up' | 'down', horizontal?: HorizontalAlignment) => void
}

type Props = {
  ref?: Ref<PopupAtPointHandle>
  items: ActionItem[]
  size?: PopoverSize
  onShow?: () => void
  onHide?: () => void
}

/** A context menu at a given point. */
export function PopupAtPoint({ ref, items, size = 'small', onShow, onHide }: Props) {
  const anchorRef = useAnchorRef()
  const [isVisible, { show, hide }] = useIsVisible(false, onShow, onHide)
  const [place, setPlace] = useState<{
    point: Point
    vertical: 'up' | 'down'
    horizontal: HorizontalAlignment
  }>({ point: { top: 0, left: 0 }, vertical: 'down', horizontal: 'right' })

  useImperativeHandle(
    ref,
    () => ({
      showAtPoint: (point, vertical = 'down', horizontal = 'right') => {
        setPlace({ point, vertical, horizontal })
        show()
      },
    }),
    [show],
  )

  return (
    <>
      <Portal id="popover_portal">
        <Anchor ref={anchorRef} style={[styles.point, place.point]} pointerEvents="none" />
      </Portal>
      <ActionsPopup
        isVisible={isVisible}
        items={items}
        onClose={hide}
        popoverAnchorRef={anchorRef}
        popoverAnchorVerticalOffset={place.vertical === 'up' ? Spacing.Four : Spacing.Zero}
        popoverHorizontalAlignment={place.horizontal}
        popoverVerticalAlignment={place.vertical}
        popoverSize={size}
      />
    </>
  )
}

const styles = StyleSheet.create({ point: { position: 'absolute', width: 1, height: 1 } })
