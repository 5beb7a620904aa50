import type { TextInputProps } from '@core/DesignSystem/TextInput/TextInput'
import { IS_WEB } from '@core/Platform/Flags'
import { NAME_USERNAME_MAX_LENGTH } from '@core/Store/Auth/credentialValidators'

export const TextInputEmailProps: TextInputProps = {
  autoCapitalize: 'none',
  autoComplete: 'email',
  autoCorrect: false,
  keyboardType: 'email-address',
  textContentType: 'emailAddress',
}

export const TextInputNameProps: TextInputProps = {
  autoCapitalize: 'words',
  autoComplete: 'name',
  autoCorrect: true,
  textContentType: 'name',
  maxLength: NAME_USERNAME_MAX_LENGTH,
}

/** `isNew` where a value is chosen, not where a known one is typed: password managers look at it. */
export const TextInputUserNameProps = (isNew: boolean): TextInputProps => ({
  autoCapitalize: 'none',
  autoComplete: isNew && !IS_WEB ? 'username-new' : 'username',
  autoCorrect: true,
  textContentType: 'username',
  maxLength: NAME_USERNAME_MAX_LENGTH,
})

export const TextInputPasswordProps = (isNew: boolean): TextInputProps => ({
  autoCapitalize: 'none',
  // The browsers' words, which phones know too.
  autoComplete: isNew ? 'new-password' : 'current-password',
  autoCorrect: false,
  textContentType: isNew ? 'newPassword' : 'password',
  secureTextEntry: true,
})
