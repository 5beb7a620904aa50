import { generateCardPresetStyles } from '@core/Components/CardPage/generateCardPresetStyles'
import { CardView } from '@core/Components/CardView/CardView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import type { CardPreset } from '@core/Store/CardPresets/CardPreset'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useDraftCardPreset } from '../hooks/useDraftCardPreset'
import { useFullCardPresetPreview } from '../hooks/useFullCardPresetPreview'
import { rawHtmlPreview } from './rawHtmlPreview'

/** A sample card in the style that is being chosen, drawn by the very page that shows cards in study. */
export function PreviewContent() {
  const draft = useDraftCardPreset()
  const styles = useStylesArgs(createStyles, [draft])
  const { openFullCardPresetPreview } = useFullCardPresetPreview()
  const openPreview = () => {
    AppAnalytics.getInstance().logOnce('open_card_style_preview', { through: 'preview' })
    openFullCardPresetPreview()
  }
  return (
    <View style={styles.area}>
      {!!draft.backgroundImageUrl && (
        <Image source={draft.backgroundImageUrl} style={StyleSheet.absoluteFill} />
      )}
      <View style={styles.card}>
        {!!draft.cardBackgroundImageUrl && (
          <Image source={draft.cardBackgroundImageUrl} style={StyleSheet.absoluteFill} />
        )}
        <CardView
          cardId={1}
          deckId={1}
          rawHtml={rawHtmlPreview}
          isAnswer
          cardPreset={draft}
          showCursorPointer
          onTap={openPreview}
        />
      </View>
    </View>
  )
}

const createStyles =
  (cardPreset: Partial<CardPreset>) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      area: {
        flex: 1,
        padding: Spacing.Four,
        backgroundColor: cardPreset.backgroundColor || colors.system.background,
      },
      card: {
        flex: 1,
        width: '100%',
        maxWidth: WEB_MAX_CONTENT_WIDTH - 2 * Spacing.Four,
        alignSelf: 'center',
        overflow: 'hidden',
        ...generateCardPresetStyles({ cardPreset, defaultBackgroundColor: colors.system.surface }),
      },
    })
