import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { CardPreviewControls, type CardPreviewControlsProps } from './CardPreviewControls'
import { CardPreviewCounter } from './CardPreviewCounter'
import { createStyles } from './createStyles'

type Props = ComponentProps<typeof CardPreviewCounter> & CardPreviewControlsProps

/** Where one is. In a browser it holds the controls as well: the thumb that wants them below is a phone's. */
export function CardPreviewHeader({ currentCard, totalCards, ...controlsProps }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header} pointerEvents="box-none">
      {IS_WEB && <CardPreviewControls {...controlsProps} />}
      <View style={IS_WEB && styles.overControls} pointerEvents="none">
        <CardPreviewCounter currentCard={currentCard} totalCards={totalCards} />
      </View>
    </View>
  )
}
