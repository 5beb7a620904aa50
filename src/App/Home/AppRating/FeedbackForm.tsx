import { I18n } from '@app/Localisation/I18n'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = { isSending: boolean; onSend: (text: string) => void; onCancel: () => void }

export function FeedbackForm({ isSending, onSend, onCancel }: Props) {
  const [text, setText] = useState('')
  return (
    <View style={styles.form}>
      <TextInput
        testID="app_rating_feedback_input"
        autoFocus
        multiline
        height={110}
        placeholder={I18n.t('AppRatingBulletin_FeedbackForm_Description')}
        value={text}
        onChangeText={setText}
      />
      <View style={styles.buttons}>
        <Button
          type="secondary"
          accessibilityLabel="app_rating_feedback_cancel_button"
          title={I18n.t('AppRatingBulletin_FeedbackForm_Button_Cancel')}
          style={styles.button}
          onPress={onCancel}
        />
        <Button
          accessibilityLabel="app_rating_feedback_submit_button"
          title={I18n.t('AppRatingBulletin_FeedbackForm_Button_Submit')}
          isDisabled={text.trim() === ''}
          isLoading={isSending}
          style={styles.button}
          onPress={() => onSend(text)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: Spacing.Four },
  buttons: { flexDirection: 'row', gap: Spacing.Three },
  button: { flex: 1 },
})
