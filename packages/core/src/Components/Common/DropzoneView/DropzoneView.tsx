import { DownloadIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { DropTarget } from '@core/Platform/DropTarget'
import type { DropTargetProps } from '@core/Platform/DropTarget/types'
import { StyleSheet, View } from 'react-native'
import { DropzoneFormat, EXTENSIONS } from './dropzoneRules'

type Props = Pick<DropTargetProps, 'onDrop' | 'style' | 'children'> & {
  isEnabled?: boolean
  uploadingFormat?: DropzoneFormat
}

/** Accepts files of one kind that the user drops anywhere on its content. */
export function DropzoneView({ uploadingFormat = DropzoneFormat.image, isEnabled = true, ...props }: Props) {
  const styles = useStyles(createStyles)
  return (
    <DropTarget
      {...props}
      extensions={EXTENSIONS[uploadingFormat]}
      isEnabled={isEnabled}
      renderHint={() => (
        <View style={styles.hint} pointerEvents="none">
          <View style={styles.tint} />
          <DownloadIcon size={32} colorToken="system.primary" />
        </View>
      )}
    />
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    hint: {
      ...StyleSheet.absoluteFill,
      zIndex: ZIndex.two,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderStyle: 'dashed',
      borderColor: colors.system.primary,
      borderRadius: Radius.M,
      overflow: 'hidden',
    },
    tint: {
      ...StyleSheet.absoluteFill,
      backgroundColor: colors.system.backgroundPrimaryLight,
      opacity: 0.85,
    },
  })
