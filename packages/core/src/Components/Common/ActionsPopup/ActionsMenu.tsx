import { Popover } from '@core/DesignSystem/Popover/Popover'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { ActionsPopupProps } from './ActionsPopup'
import { MenuItems } from './MenuItems'

/** The popup as a menu beside its anchor. */
export function ActionsMenu(props: ActionsPopupProps & { anchorRef: RefObject<View | null> }) {
  return (
    <Popover
      anchorRef={props.anchorRef}
      verticalAlignment={props.popoverVerticalAlignment}
      horizontalAlignment={props.popoverHorizontalAlignment}
      anchorVerticalOffset={props.popoverAnchorVerticalOffset ?? Spacing.One}
      size={props.popoverSize ?? 'small'}
      accessibilityLabel={props.title ?? CoreI18n.t('Common_more')}
      onClose={props.onClose}
    >
      <MenuItems {...props} />
    </Popover>
  )
}
