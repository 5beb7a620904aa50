import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { CardPreviewControls, type CardPreviewControlsProps } from './CardPreviewControls'
import { CardPreviewCounter } from './CardPreviewCounter'
import { createStyles } from './createStyles'

type Props = ComponentProps<typeof CardPreviewCounter> & CardPreviewControlsProps

/** The number of the visible card. In browsers also the controls, which phones have at the lower edge. */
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
