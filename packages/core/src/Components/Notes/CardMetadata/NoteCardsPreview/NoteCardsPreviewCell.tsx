import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { Card } from '@core/Models/Card'
import { View } from 'react-native'
import { NoteAudioAndImageTag } from '../../NoteCell/NoteAudioAndImageTag'
import { NoteCell } from '../../NoteCell/NoteCell'
import { createStyles } from './createStyles'
import { getCardBackSide, getCardFrontSide } from './getCardSides'

type Props = {
  card: Card
  width: number
  /** Marks what the card asks for. */
  withCloze: boolean
}

export function NoteCardsPreviewCell({ card, width, withCloze }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.card, { width }]}>
      <NoteCell
        accessibilityLabel="card_preview"
        title={getCardFrontSide(card, withCloze)}
        body={getCardBackSide(card)}
        numberOfCards={1}
        bottomView={<NoteAudioAndImageTag hasAudio={card.hasAudio} hasImage={card.hasImage} />}
      />
    </View>
  )
}
