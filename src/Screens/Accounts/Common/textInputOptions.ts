import type { TextInputProps } from '@core/DesignSystem/TextInput/TextInput'
import { IS_WEB } from '@core/Platform/Flags'
import { NAME_USERNAME_MAX_LENGTH } from '@rules/limits'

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

/** `isNew` is for choosing a value instead of entering a known one, which password managers need to know. */
export const TextInputUserNameProps = (isNew: boolean): TextInputProps => ({
  autoCapitalize: 'none',
  autoComplete: isNew && !IS_WEB ? 'username-new' : 'username',
  autoCorrect: true,
  textContentType: 'username',
  maxLength: NAME_USERNAME_MAX_LENGTH,
})

export const TextInputPasswordProps = (isNew: boolean): TextInputProps => ({
  autoCapitalize: 'none',
  // The browsers' values, which phones support too.
  autoComplete: isNew ? 'new-password' : 'current-password',
  autoCorrect: false,
  textContentType: isNew ? 'newPassword' : 'password',
  secureTextEntry: true,
})
