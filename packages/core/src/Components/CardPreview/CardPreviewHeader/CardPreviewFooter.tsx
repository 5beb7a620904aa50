import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'
import { CardPreviewControls, type CardPreviewControlsProps } from './CardPreviewControls'
import { createStyles } from './createStyles'

/** Holds the controls on phones and tablets. */
export function CardPreviewFooter(props: CardPreviewControlsProps) {
  const styles = useStyles(createStyles)
  if (IS_WEB) return null
  return (
    <View style={styles.footer} pointerEvents="box-none">
      <CardPreviewControls {...props} />
    </View>
  )
}
