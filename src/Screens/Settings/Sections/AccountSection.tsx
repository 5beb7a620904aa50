import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { selectUser } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { StyleSheet } from 'react-native'

/** The signed-in user, with the link to the account. */
export function AccountSection() {
  const styles = useStyles(createStyles)
  const user = useAppSelector(selectUser)
  const navigation = useHomeNavigation()
  if (!user) return null

  return (
    <GroupedSectionView isSingle isLast style={styles.card}>
      <AvatarView name={user.name} avatarUrl={user.avatarUrl} avatarColor={user.avatarColor} />
      <Text style={styles.name}>{user.name}</Text>
      {user.username && <Text style={styles.username}>@{user.username}</Text>}
      <Button
        type="secondary"
        size="small"
        shape="rounded"
        title={I18n.t('Settings_manageAccount')}
        accessibilityLabel="manage_account"
        style={styles.button}
        onPress={() => navigation.navigate('AccountSettings')}
      />
    </GroupedSectionView>
  )
}

const WIDE_BUTTON_WIDTH = 312

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      gap: Spacing.One,
      paddingHorizontal: Spacing.Four,
      paddingVertical: Spacing.Five,
    },
    button: {
      marginTop: Spacing.One,
      ...(!isPhone && { alignSelf: 'center', width: WIDE_BUTTON_WIDTH, maxWidth: '100%' }),
    },
    name: { ...fonts.heading.h4, color: colors.text.primary, marginTop: Spacing.Two, textAlign: 'center' },
    username: {
      ...fonts.paragraph.small,
      maxWidth: '100%',
      marginBottom: Spacing.Three,
      color: colors.text.secondary,
      textAlign: 'center',
    },
  })
