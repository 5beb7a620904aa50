import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'
import { getCenter, rotatePoint } from '../Geometry/turns'
import type { MaskShape } from '../types'

const BUTTON_SIZE = 24
const IO_DELETION_BUTTON_OFFSET = Spacing.Two + BUTTON_SIZE
/** A browser's tools stand in the builder's lower corner. */
const IO_DELETION_BUTTON_WEB_BOTTOM_SAFE_AREA = 78

type Props = { mask: MaskShape; builderHeight: number; onPress: () => void }

/** Below the mask, or above it where the builder ends. It goes around with a turned mask and stays upright. */
export function IODeletionButton({ mask, builderHeight, onPress }: Props) {
  const bottom = builderHeight - (IS_WEB ? IO_DELETION_BUTTON_WEB_BOTTOM_SAFE_AREA : 0)
  const isAbove = mask.y + mask.height + IO_DELETION_BUTTON_OFFSET > bottom
  const distance = Spacing.Two + BUTTON_SIZE / 2
  const center = getCenter(mask)
  const beside = { x: center.x, y: isAbove ? mask.y - distance : mask.y + mask.height + distance }
  const { x, y } = rotatePoint(beside, center, mask.angle)
  return (
    <View style={{ position: 'absolute', left: x - BUTTON_SIZE / 2, top: y - BUTTON_SIZE / 2 }}>
      <IconButton
        size="xSmall"
        type="destructive"
        // Masks and pictures look alike in all themes: a white sign on red.
        themeOverrideID={ThemeID.light}
        icon={DeleteIcon}
        accessibilityLabel="io_delete_mask"
        shortcutType={ShortcutType.IORemoveMask}
        shortcutScopes={ShortcutScopeKey.ioBuilder}
        isNativeShortcutEnabled
        shortcutPlacement="bottom"
        onPress={onPress}
      />
    </View>
  )
}
