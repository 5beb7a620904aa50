import { DraggableList } from '@core/Components/Common/DraggableList/DraggableList'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { createStyles as createListStyles } from '@core/Components/DeckList/DecksView/createStyles'
import { ArchiveIcon, InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { SlideInActivityIndicator } from '@core/DesignSystem/Loaders/SlideInActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import type { ArchivedDeck } from '@core/Store/Decks/decksSchemas'
import { View } from 'react-native'
import { ArchivedDeckCell } from './ArchivedDeckCell'
import { createStyles } from './createStyles'
import { useArchivedDecks } from './useArchivedDecks'

const getKey = ({ id }: ArchivedDeck) => String(id)

/** The archived decks, which the user can restore or delete for good. */
export function ArchivedDecksList() {
  const styles = useStyles(createStyles)
  const listStyles = useStyles(createListStyles)
  const { archivedDecks, contentState, restoringIds, ...actions } = useArchivedDecks()
  useLogEventOnMount('view_archive_screen')

  const isEmpty = archivedDecks.length === 0
  if (isEmpty && contentState.state === 'failed') {
    return <LoadingError error={contentState.error} onTryAgain={actions.loadArchivedDecks} />
  }
  if (isEmpty && contentState.state === 'success') {
    return (
      <View style={styles.empty}>
        <ArchiveIcon size={40} colorToken="system.onSurfaceSecondary" />
        <Text style={styles.emptyText}>{CoreI18n.t('ArchivedDecks_emptyDecks_description')}</Text>
      </View>
    )
  }
  return (
    <DraggableList
      items={archivedDecks}
      keyExtractor={getKey}
      contentContainerStyle={listStyles.content}
      headerComponent={
        <>
          <SlideInActivityIndicator isVisible={contentState.state === 'loading'} />
          {!isEmpty && (
            <View style={styles.header}>
              <InfoIcon colorToken="system.onSurfaceSecondary" />
              <Text style={styles.headerText}>{CoreI18n.t('ArchivedDecks_header_description')}</Text>
            </View>
          )}
        </>
      }
      renderItem={({ item }) => (
        <ArchivedDeckCell
          archivedDeck={item}
          isRestoring={restoringIds.includes(item.id)}
          onRestoreDeck={actions.restoreArchivedDeck}
          onDeleteDeck={actions.deleteArchivedDeck}
        />
      )}
    />
  )
}
