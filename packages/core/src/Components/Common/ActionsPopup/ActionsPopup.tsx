import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import type { HorizontalAlignment, VerticalAlignment } from '@core/DesignSystem/Popover/getPopoverPlacement'
import type { PopoverSize } from '@core/DesignSystem/Popover/Popover'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { memo, type ReactNode, type RefObject, useEffect } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'
import type { CellSize } from '../Cell/createStyles'
import { ActionsMenu } from './ActionsMenu'
import { ActionsSheet } from './ActionsSheet'
import type { ActionItem } from './types'

export type ActionsPopupProps = {
  isVisible: boolean
  /** Called when the user dismisses the popup, and after an action. */
  onClose: () => void
  items: ActionItem[]
  title?: string
  isVisibleAnalyticsEvent?: string
  children?: ReactNode
  childrenContainerStyle?: StyleProp<ViewStyle>
  cellSize?: CellSize
  popoverAnchorRef?: RefObject<View | null>
  popoverAnchorVerticalOffset?: number
  popoverHorizontalAlignment?: HorizontalAlignment
  popoverVerticalAlignment?: VerticalAlignment
  popoverSize?: PopoverSize
}

/**
 * The actions for one object. In browsers they open as a menu beside the anchor or the wrapped control; without one,
 * and on phones and tablets, as a sheet.
 */
export const ActionsPopup = memo(function ActionsPopup(props: ActionsPopupProps) {
  const { isVisible, isVisibleAnalyticsEvent, children, popoverAnchorRef } = props
  const wrapperRef = useAnchorRef()
  const anchorRef = popoverAnchorRef ?? (children ? wrapperRef : undefined)

  useEffect(() => {
    if (isVisible && isVisibleAnalyticsEvent) AppAnalytics.getInstance().logEvent(isVisibleAnalyticsEvent)
  }, [isVisible, isVisibleAnalyticsEvent])

  return (
    <>
      {!!children && (
        <Anchor ref={wrapperRef} style={props.childrenContainerStyle} pointerEvents="box-none">
          {children}
        </Anchor>
      )}
      {IS_WEB && anchorRef ? (
        isVisible && <ActionsMenu {...props} anchorRef={anchorRef} />
      ) : (
        <ActionsSheet {...props} />
      )}
    </>
  )
})
