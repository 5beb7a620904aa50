import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'
import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { Popover } from '@core/DesignSystem/Popover/Popover'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { KEPT_COLOR } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { Checkers } from './Checkers'

const SIZE = 24

/** Loaded on demand: the wheel needs the libraries for gestures and animations. */
const ColorWheel = createLazyView(() => import('./ColorWheel'))

type Props = { color: string; opacity: number; onColorChange: (color: string) => void }

/** Shows the ink as it will look, and opens the wheel of colours. */
export function ColorControl({ color, opacity, onColorChange }: Props) {
  const styles = useStyles(createStyles)
  const anchorRef = useAnchorRef()
  const [isPicking, startPicking, stopPicking] = useBoolean()

  const picker = (
    <View style={styles.picker}>
      <ColorWheel color={color} onColorChange={onColorChange} />
    </View>
  )
  return (
    <>
      <Anchor ref={anchorRef}>
        <TouchableOpacity
          accessibilityLabel="color_control"
          spokenName={CoreI18n.t('Canvas_Control_Color')}
          style={styles.swatch}
          onPress={startPicking}
        >
          <Checkers />
          <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity }]} />
        </TouchableOpacity>
      </Anchor>
      {IS_WEB ? (
        isPicking && (
          <Popover
            accessibilityLabel={CoreI18n.t('Canvas_Control_Color')}
            anchorRef={anchorRef}
            verticalAlignment="up"
            horizontalAlignment="left"
            onClose={stopPicking}
          >
            {picker}
          </Popover>
        )
      ) : (
        <Bulletin
          accessibilityLabel={CoreI18n.t('Canvas_Control_Color')}
          isSwipeDisabled
          isVisible={isPicking}
          onClose={stopPicking}
        >
          {picker}
        </Bulletin>
      )}
    </>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    swatch: {
      ...KEPT_COLOR,
      width: SIZE,
      height: SIZE,
      borderRadius: Radius.Full,
      overflow: 'hidden',
      backgroundColor: colors.system.surface,
    },
    picker: { ...KEPT_COLOR, width: 252, height: 300, alignSelf: 'center', padding: Spacing.Four },
  })
