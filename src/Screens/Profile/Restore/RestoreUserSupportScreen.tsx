import { I18n } from '@app/Localisation/I18n'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useSupportMail } from '@core/Services/ContactSupport/useSupportMail'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ProfileScreen } from '../ProfileScreen'

/** Sends a mail to support with what the user remembers of a lost account. */
export function RestoreUserSupportScreen() {
  const styles = useStyles(createStyles)
  const [deckNames, setDeckNames] = useState('')
  const [details, setDetails] = useState('')
  const openSupportMail = useSupportMail()

  const orNone = (text: string) => text.trim() || I18n.t('RestoreUserSupport_emailNotProvided')
  const send = () =>
    openSupportMail({
      subject: I18n.t('RestoreUserSupport_emailSubject'),
      createBody: diagnostics =>
        I18n.t('RestoreUserSupport_emailBody', {
          deckNames: orNone(deckNames),
          details: orNone(details),
          diagnosticBlock: I18n.t('RestoreUserSupport_emailDiagnosticBlock', diagnostics),
        }),
    }).catch(Alert.showError)

  return (
    <ProfileScreen withNavigationBarSeparator>
      <View style={styles.form}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {I18n.t('RestoreUserSupport_title')}
        </Text>
        <Text style={styles.text}>{I18n.t('RestoreUserSupport_description')}</Text>
        <View style={styles.info}>
          <Text style={styles.infoText}>{I18n.t('RestoreUserSupport_info')}</Text>
        </View>
        <TextInput
          multiline
          height={104}
          title={I18n.t('RestoreUserSupport_deckNamesLabel')}
          placeholder={I18n.t('RestoreUserSupport_deckNamesPlaceholder')}
          value={deckNames}
          onChangeText={setDeckNames}
        />
        <TextInput
          multiline
          height={144}
          title={I18n.t('RestoreUserSupport_detailsLabel')}
          placeholder={I18n.t('RestoreUserSupport_detailsPlaceholder')}
          value={details}
          onChangeText={setDetails}
        />
        <Button
          shape="rounded"
          accessibilityLabel="restore_user_send_to_support_button"
          title={I18n.t('RestoreUserSupport_send')}
          onPress={send}
        />
      </View>
    </ProfileScreen>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    form: { gap: Spacing.Five },
    title: { ...fonts.heading.h2, color: colors.text.primary },
    text: { ...fonts.paragraph.medium, color: colors.text.secondary },
    info: {
      padding: Spacing.Four,
      borderWidth: 1,
      borderColor: colors.elements.outlinePrimary,
      borderRadius: Radius.L,
      backgroundColor: colors.highlight.blue,
    },
    infoText: { ...fonts.paragraph.small, color: colors.text.primary },
  })
