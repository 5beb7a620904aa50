import { Announcement } from '@core/Components/Common/Announcement/Announcement'
import { getLoadingErrorData } from '@core/Components/Common/LoadingError/getLoadingErrorData'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { useSpokenStatus } from '@core/Platform/ScreenReader'
import type { ContentState } from '@core/Store/Utils/ContentState'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { OfflineFooter } from './OfflineFooter'

/** Shown when the next page or a refresh has failed, so that the list does not look complete. */
function UnfinishedList({ error, onTryAgain }: { error: unknown; onTryAgain: () => void }) {
  const styles = useStyles(createStyles)
  const { title } = getLoadingErrorData(error)
  useSpokenStatus(title)
  return (
    <View style={styles.message} role="alert">
      <Text style={styles.text}>{title}</Text>
      <Button
        accessibilityLabel="notes_list_try_again_button"
        title={CoreI18n.t('Common_TryAgain')}
        type="outlined"
        shape="rounded"
        size="small"
        style={styles.button}
        onPress={onTryAgain}
      />
    </View>
  )
}

function EmptyNotesFilter({ onResetFiltersPress }: { onResetFiltersPress: () => void }) {
  const styles = useStyles(createStyles)
  const title = CoreI18n.t('Notes_Filters_Empty_Title')
  useSpokenStatus(title)
  return (
    <View style={styles.message}>
      <SearchIcon size={32} colorToken="system.onSurfaceSecondary" />
      <Text style={styles.text}>{title}</Text>
      {IS_WEB && <Announcement>{title}</Announcement>}
      <Button
        accessibilityLabel="reset_filters_button"
        title={CoreI18n.t('Notes_Filters_Empty_ResetButton')}
        type="outlined"
        shape="rounded"
        size="small"
        style={styles.button}
        onPress={onResetFiltersPress}
      />
    </View>
  )
}

type Props = {
  deck: Deck
  /** Only true on phones and tablets. */
  isOffline: boolean
  isFilteredOut: boolean
  contentState: ContentState
  hasNotes: boolean
  onResetFiltersPress: () => void
  onTryAgain: () => void
}

/** Explains why there are no notes, or not all. */
export function NotesListFooter({ contentState, ...props }: Props) {
  if (props.isOffline) return <OfflineFooter deck={props.deck} onTryAgain={props.onTryAgain} />
  if (contentState.state === 'failed' && props.hasNotes) {
    return <UnfinishedList error={contentState.error} onTryAgain={props.onTryAgain} />
  }
  if (contentState.state === 'success' && props.isFilteredOut) {
    return <EmptyNotesFilter onResetFiltersPress={props.onResetFiltersPress} />
  }
  return null
}
