import { getIconButtonSize } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsNarrowWeb } from '../checkIsNarrowWeb'
import { WEB_CONTROL_BUTTON_SIZE } from '../constants'

/** The arrows stand beside the card, or under it where there is no room. */
export const createStyles = ({ width }: StyleContext) => {
  const buttonSize = getIconButtonSize(WEB_CONTROL_BUTTON_SIZE)
  const offset = -(buttonSize + Spacing.Four)
  return StyleSheet.create({
    controls: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      ...(checkIsNarrowWeb(width)
        ? { marginTop: Spacing.Four }
        : { position: 'absolute', top: '50%', left: offset, right: offset, marginTop: -buttonSize / 2 }),
    },
  })
}
