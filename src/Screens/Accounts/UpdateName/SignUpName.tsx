import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_ANDROID, IS_WEB_MOBILE } from '@core/Platform/Flags'
import { useRef, useState } from 'react'
import { type TextInput as Field, View } from 'react-native'
import { createFormStyles } from '../Common/createFormStyles'
import { onSubmitFocus } from '../Common/onSubmitFocus'
import { TextInputNameProps, TextInputUserNameProps } from '../Common/textInputOptions'

type Props = {
  onContinue: (name: string, username: string) => void
  currentName?: string | null
  currentUsername?: string | null
  isLoading: boolean
}

export function SignUpName({ onContinue, currentName, currentUsername, isLoading }: Props) {
  const [name, setName] = useState(currentName ?? '')
  const [username, setUsername] = useState(currentUsername ?? '')
  const usernameField = useRef<Field>(null)
  const styles = useStyles(createFormStyles)
  const submit = () => {
    if (!isLoading) onContinue(name, username)
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        <NavigationBarLargeHeader
          title={CoreI18n.t('LogIn_signUp_nameTitle')}
          subtitle={CoreI18n.t('LogIn_signUp_nameSubtitle')}
          titleStyle={styles.title}
          subtitleStyle={styles.title}
        />
        <TextInput
          {...TextInputNameProps}
          autoFocus={!currentName}
          title={CoreI18n.t('LogIn_name_placeholder')}
          value={name}
          onChangeText={setName}
          submitBehavior="submit"
          onSubmitEditing={onSubmitFocus(usernameField)}
        />
        <TextInput
          {...TextInputUserNameProps(true)}
          textInputRef={usernameField}
          title={CoreI18n.t('LogIn_username_placeholder')}
          // Android's keyboards double a word that the app changes while they write it, so the field keeps its capitals.
          {...(IS_ANDROID || IS_WEB_MOBILE ? { defaultValue: username } : { value: username })}
          onChangeText={text => setUsername(text.toLowerCase())}
          onSubmitEditing={submit}
        />
      </View>
      <Button
        title={CoreI18n.t('Common_Continue')}
        accessibilityLabel="sign_up_name_view_continue_button"
        isDisabled={!name || !username}
        isLoading={isLoading}
        onPress={submit}
      />
    </View>
  )
}
