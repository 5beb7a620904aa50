import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { CustomPromptIcon, DocumentIcon } from '@core/DesignSystem/Icons/Glyphs'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { StyleSheet, View } from 'react-native'
import { useStartPdfImport } from './useStartPdfImport'

/** The folder of a new deck, and the banner or button that led here. */
export type AIGenerationEntry = { folderId?: FolderId; from?: string; bannerPlacement?: string }

type Props = { isVisible: boolean; onClose: () => void; data?: AIGenerationEntry }

/** The sources for generated cards. */
export const AIGenerationBulletin = makePresentable(function AIGenerationBulletin(props: Props) {
  const { isVisible, onClose, data: { folderId, from, bannerPlacement } = {} } = props
  const styles = useStyles(createStyles)
  const navigation = useHomeNavigation()
  const startPdfImport = useStartPdfImport()

  const openPrompt = () => {
    AppAnalytics.getInstance().logEvent('view_ai_generation_page', {
      tab: 'custom_prompt',
      ...(bannerPlacement ? { ai_ad_banner_placement: bannerPlacement } : { from }),
    })
    onClose()
    navigation.navigate('AICardsGeneration', { folderId })
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      title={I18n.t('AICardsGeneration_title')}
      withScrollView
    >
      <View style={styles.content}>
        <Text style={styles.text}>{I18n.t('AIGeneration_Bulletin_title')}</Text>
        <Cell
          accessibilityLabel="ai_generation_from_custom_prompt"
          icon={CustomPromptIcon}
          title={I18n.t('AIGeneration_Bulletin_Prompt_title')}
          subtitle={I18n.t('AIGeneration_Bulletin_Prompt_description')}
          shouldShowDisclosureIndicator
          onPress={openPrompt}
          style={styles.cell}
        />
        <Cell
          accessibilityLabel="ai_generation_from_pdf"
          icon={DocumentIcon}
          title={CoreI18n.t('UploadDeck_PDF_Title')}
          subtitle={CoreI18n.t('UploadDeck_PDF_Subtitle')}
          shouldShowDisclosureIndicator
          onPress={() => {
            onClose()
            startPdfImport({ folderId })
          }}
          style={styles.cell}
        />
      </View>
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Two },
    text: { ...fonts.paragraph.small, paddingBottom: Spacing.Three, color: colors.text.primary },
    cell: { borderRadius: Radius.L, backgroundColor: colors.system.onSurfaceVariant },
  })
