import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckCollaborator } from '@core/Models/Deck'
import { DeckCollaborationRole } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'

const ROLES = {
  [DeckCollaborationRole.owner]: 'Common_Owner',
  [DeckCollaborationRole.editor]: 'Common_Editor',
  [DeckCollaborationRole.viewer]: 'Common_Viewer',
} as const

type Props = {
  collaborator: DeckCollaborator
  isCurrentUser: boolean
  isExpanded: boolean
  isLoading: boolean
  /** Without it, the role is read-only. */
  onPress?: () => void
}

/** A collaborator of a deck, with their role. */
export function CollaboratorCell({ collaborator, isCurrentUser, isExpanded, isLoading, onPress }: Props) {
  const styles = useStyles(createStyles)
  const { name, username, avatarColor, avatarUrl, role } = collaborator
  return (
    <TouchableOpacity
      accessibilityLabel="collaborator_cell"
      isDisabled={!onPress || isLoading}
      style={styles.row}
      onPress={onPress}
    >
      <AvatarView size="small" name={name} avatarColor={avatarColor} avatarUrl={avatarUrl} />
      <View style={styles.person}>
        <View style={styles.names}>
          <Text numberOfLines={1} style={[styles.name, styles.shortened]}>
            {name}
          </Text>
          {isCurrentUser && <Text style={styles.name}>({CoreI18n.t('Common_You')})</Text>}
        </View>
        <Text numberOfLines={1} style={styles.username}>
          @{username}
        </Text>
      </View>
      {isLoading ? (
        <ActivityIndicator size="small" withNoPaddings />
      ) : (
        <>
          <Text style={[styles.role, onPress && styles.changeable]}>{CoreI18n.t(ROLES[role])}</Text>
          {onPress && (
            <ArrowIcon
              size={20}
              colorToken="system.primary"
              direction={IS_WEB && isExpanded ? 'up' : 'down'}
            />
          )}
        </>
      )}
    </TouchableOpacity>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three, padding: Spacing.Four },
    person: { flex: 1 },
    names: { flexDirection: 'row', gap: Spacing.One },
    name: { ...fonts.paragraph.medium, color: colors.text.primary },
    shortened: { flexShrink: 1 },
    username: { ...fonts.caption.medium, color: colors.text.secondary },
    role: { ...fonts.paragraph.small, color: colors.text.primary },
    changeable: { color: colors.system.primary },
  })
