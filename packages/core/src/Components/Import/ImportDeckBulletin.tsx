import { DropzoneView } from '@core/Components/Common/DropzoneView/DropzoneView'
import { DropzoneFormat } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { useHandleDeckDrop } from '@core/Components/DeckList/Uploads/DecksDropzoneView'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FolderId } from '@core/Models/Deck'
import { StyleSheet, View } from 'react-native'
import { ImportCard } from './ImportCard'
import { IMPORT_SOURCES, type ImportRoutes } from './importSources'
import { useUploadDeckFile } from './useUploadDeckFile'

type Props = {
  isVisible: boolean
  onClose: () => void
  data?: undefined
  /** The folder for the deck from a deck file. Without it, the deck is created outside folders. */
  folderId?: FolderId
  location: string
  /** The other imports. Deck files are uploaded by this component itself. */
  routes: ImportRoutes
}

/** The ways to import cards. The user can also drop a deck file here. */
export const ImportDeckBulletin = makePresentable(function ImportDeckBulletin(props: Props) {
  const { isVisible, onClose, folderId, location, routes } = props
  const styles = useStyles(createStyles)
  const uploadDeckFile = useUploadDeckFile()
  const handleDrop = useHandleDeckDrop({ folderId, location, onStart: onClose })
  const allRoutes: ImportRoutes = {
    ...routes,
    anki: () => uploadDeckFile({ folderId, location, onStart: onClose }),
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('CreateNewBulletin_ImportDeck_Title')}
      withScrollView
    >
      <DropzoneView uploadingFormat={DropzoneFormat.deck} onDrop={handleDrop}>
        <TabletWrapper withoutFlex>
          <Text style={styles.hint}>{CoreI18n.t('UploadDeck_Title')}</Text>
          <View style={styles.cards}>
            {IMPORT_SOURCES.map(({ type, icon, title, subtitle }) => {
              const open = allRoutes[type]
              const press = () => {
                // The sheet stays open for deck files, since the user may pick an unsupported one first.
                if (type !== 'anki') onClose()
                open?.()
              }
              return (
                open && (
                  <ImportCard
                    key={type}
                    icon={icon}
                    title={CoreI18n.t(title)}
                    subtitle={CoreI18n.t(subtitle)}
                    accessibilityLabel={`import_${type}`}
                    onPress={press}
                  />
                )
              )
            })}
          </View>
        </TabletWrapper>
      </DropzoneView>
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    hint: { ...fonts.paragraph.small, color: colors.text.secondary, marginBottom: Spacing.Three },
    cards: { gap: Spacing.Two },
  })
