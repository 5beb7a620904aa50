import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { DrawnLater } from '@core/DesignSystem/DrawnLater/DrawnLater'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { ViewerIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { DeleteIcon, EditIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, DeckCollaborator } from '@core/Models/Deck'
import { DeckCollaborationRole } from '@core/Models/DeckEnums'
import { IS_NATIVE } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectUserUsername } from '@core/Store/Auth/AuthSelectors'
import {
  removeCollaboratorAction,
  updateCollaboratorRoleAction,
} from '@core/Store/DeckSharing/DeckSharingActions'
import { selectDeckCollaborators } from '@core/Store/DeckSharing/DeckSharingSelectors'
import { useCollaborators } from '@core/Store/DeckSharing/hooks/useCollaborators'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { Fragment, memo, useDeferredValue } from 'react'
import { StyleSheet } from 'react-native'
import { CollaboratorCell } from './CollaboratorCell'

const logAccessChange = (access_change: string) =>
  AppAnalytics.getInstance().logEvent('Share_settings_participant_action', { access_change })

const ROLES = [
  {
    role: DeckCollaborationRole.viewer,
    title: 'Common_Viewer',
    icon: ViewerIcon,
    accessibilityLabel: 'CollaboratorsView_Viewer',
  },
  {
    role: DeckCollaborationRole.editor,
    title: 'Common_Editor',
    icon: EditIcon,
    accessibilityLabel: 'CollaboratorsView_Editor',
  },
] as const

type CollaboratorProps = { deck: Deck; collaborator: DeckCollaborator; canEdit: boolean }

/** A collaborator's row. The owner can change the role in it. */
const Collaborator = memo(function Collaborator({ deck, collaborator, canEdit }: CollaboratorProps) {
  const anchorRef = useAnchorRef()
  const [isPopupVisible, showPopup, hidePopup] = useBoolean()
  const [updateRole, isUpdating] = useRequest(updateCollaboratorRoleAction)
  const [removeCollaborator, isRemoving] = useRequest(removeCollaboratorAction)
  const isCurrentUser = useAppSelector(selectUserUsername) === collaborator.username
  const target = { deckId: deck.id, collaboratorId: collaborator.id }

  const roleItems = ROLES.map(({ role, title, icon, accessibilityLabel }) => ({
    title: CoreI18n.t(title),
    icon,
    accessibilityLabel,
    isSelected: collaborator.role === role,
    onPress() {
      logAccessChange(role)
      updateRole({ ...target, role })
    },
  }))
  const askToRemove = () => {
    const body = CoreI18n.t('CollaboratorsView_RemoveAccessConfirmation_Body')
    const linkHint = CoreI18n.t('CollaboratorsView_RemoveAccessConfirmation_Link')
    Alert.confirmDestructive({
      title: CoreI18n.t('CollaboratorsView_RemoveAccessConfirmation_Title'),
      body: deck.sharingEnabled ? `${body}\n\n${linkHint}` : body,
      submit: {
        title: CoreI18n.t('Common_Confirm'),
        onPress() {
          logAccessChange('access removed')
          removeCollaborator(target)
        },
      },
    })
  }

  return (
    <Anchor ref={anchorRef}>
      <CollaboratorCell
        collaborator={collaborator}
        isCurrentUser={isCurrentUser}
        isExpanded={isPopupVisible}
        isLoading={isUpdating || isRemoving}
        onPress={canEdit && !isCurrentUser ? showPopup : undefined}
      />
      <ActionsPopup
        isVisible={isPopupVisible}
        onClose={hidePopup}
        popoverAnchorRef={anchorRef}
        popoverAnchorVerticalOffset={-Spacing.Three}
        popoverHorizontalAlignment="left"
        items={[
          ...roleItems,
          {
            accessibilityLabel: 'CollaboratorsView_RemoveAccess',
            title: CoreI18n.t('CollaboratorsView_ActionsPopup_RemoveAccess'),
            icon: DeleteIcon,
            type: 'destructive',
            onPress: askToRemove,
          },
        ]}
      />
    </Anchor>
  )
})

/** More than a screen holds. */
const DRAWN_AT_ONCE = 20

/** A large class has hundreds of people, so most rows are drawn, and follow a change of the deck, between presses. */
function CollaboratorsList({ deck }: { deck: Deck }) {
  const shownDeck = useDeferredValue(deck)
  const collaborators = useAppSelector(selectDeckCollaborators(deck.id))
  const canEdit = checkDeckPermission(shownDeck, 'edit_collaborators')
  const rows = collaborators.map((collaborator, index) => (
    <Fragment key={collaborator.id}>
      {IS_NATIVE && index > 0 && <CellSeparator />}
      <Collaborator deck={shownDeck} collaborator={collaborator} canEdit={canEdit} />
    </Fragment>
  ))
  return (
    <GroupedSectionView isLast isSingle>
      {rows.slice(0, DRAWN_AT_ONCE)}
      <DrawnLater>{rows.slice(DRAWN_AT_ONCE)}</DrawnLater>
    </GroupedSectionView>
  )
}

/** Everyone who studies a deck, the owner first. */
export function CollaboratorsView({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  const { collaboratorsState, getCollaborators } = useCollaborators(deck.id)

  const renderList = () => {
    if (collaboratorsState.state === 'failed') {
      return <LoadingError error={collaboratorsState.error} onTryAgain={getCollaborators} />
    }
    if (collaboratorsState.state !== 'success') return <CenteredActivityIndicator />
    return <CollaboratorsList deck={deck} />
  }
  return (
    <>
      <Text role="heading" style={styles.title}>
        {CoreI18n.t('CollaboratorsView_Title')}
      </Text>
      {renderList()}
    </>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: {
      ...fonts.heading.h4,
      marginTop: Spacing.Six,
      marginBottom: Spacing.Three,
      color: colors.text.primary,
    },
  })
