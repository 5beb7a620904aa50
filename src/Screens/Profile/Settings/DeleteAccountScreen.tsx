import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectUserEmail, selectUserUsername } from '@core/Store/Auth/AuthSelectors'
import { useDeleteAccount } from '@core/Store/Auth/hooks/useDeleteAccount'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ProfileScreen } from '../ProfileScreen'

/** The last step before deleting an account: the user types the user name, or the e-mail address if there is none. */
export function DeleteAccountScreen() {
  const styles = useStyles(createStyles)
  const { goBack, resetToGetStarted } = useHomeNavigation()
  const username = useAppSelector(selectUserUsername)
  const email = useAppSelector(selectUserEmail)
  const { deleteAccount, isDeletingAccount } = useDeleteAccount()
  const [typed, setTyped] = useState('')
  const expected = username || email || ''

  return (
    <ProfileScreen withNavigationBarSeparator>
      <View style={styles.content}>
        <View style={styles.texts}>
          <Text role="heading" aria-level={1} style={styles.title}>
            {CoreI18n.t('DeleteAccount_Title')}
          </Text>
          <Text style={styles.body}>{CoreI18n.t('DeleteAccount_Body')}</Text>
          <TextInput
            testID="delete_account_username"
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            title={CoreI18n.t('DeleteAccount_TextInput_Title', { userUsername: expected })}
            value={typed}
            onChangeText={setTyped}
          />
        </View>
        <View style={styles.buttons}>
          <Button
            type="destructive"
            accessibilityLabel="delete_account"
            title={CoreI18n.t('DeleteAccount_CTA_Delete')}
            isDisabled={expected === '' || typed !== expected}
            isLoading={isDeletingAccount}
            onPress={() => deleteAccount(resetToGetStarted)}
          />
          <Button
            type="secondary"
            accessibilityLabel="keep_account"
            title={CoreI18n.t('DeleteAccount_CTA_Keep')}
            onPress={goBack}
          />
        </View>
      </View>
    </ProfileScreen>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    content: {
      flexGrow: isPhone ? 1 : 0,
      justifyContent: 'space-between',
      gap: Spacing.Five,
      width: '100%',
      maxWidth: 480,
      alignSelf: 'center',
    },
    texts: { gap: Spacing.Four },
    title: { ...fonts.heading.h2, color: colors.text.primary },
    body: { ...fonts.paragraph.medium, color: colors.text.primary },
    buttons: { gap: Spacing.Four },
  })
