import { CoreI18n } from '@core/Localisation/CoreI18n'
import { NAME_USERNAME_MAX_LENGTH, PASSWORD_MIN_LENGTH } from '@rules/limits'
import {
  normalizeName,
  normalizeWhitespace,
  validateName,
  validatePassword,
  validateUsername,
} from './credentialValidators'

test.each([
  ['Jo', undefined],
  ['Zoë O’Neil-Smith Jr. 3', undefined],
  ["D'Arcy", undefined],
  ['𠮷', undefined],
  ['J', 'UpdateName_alert_nameTooShort'],
  ['Zoe\u0308', undefined],
  ['अनिता', undefined],
  ['ศิริพร', undefined],
  ['علی\u200cرضا', undefined],
  ['ප්\u200dරියන්ත', undefined],
  ['マイケル・スミス', undefined],
  ['Gal·la', undefined],
  ['under_line', 'UpdateName_alert_invalidName'],
  ['a\tb', 'UpdateName_alert_invalidName'],
  ['Ada ٣', 'UpdateName_alert_invalidName'],
] as const)('the name %j: %s', (name, key) => {
  expect(validateName(name)?.message).toBe(key && CoreI18n.t(key))
})

test.each([
  ['a.B..9.', true],
  ['x'.repeat(NAME_USERNAME_MAX_LENGTH), true],
  ['x'.repeat(NAME_USERNAME_MAX_LENGTH + 1), false],
  ['...', false],
  ['', false],
  ['zoë', false],
  ['a-b', false],
  ['ada\n', false],
])('the username %j is allowed: %s', (username, isAllowed) => {
  expect(validateUsername(username) === undefined).toBe(isAllowed)
})

test.each([
  ['12345678', undefined, undefined],
  ['12345678', '', undefined],
  ['12345678', '12345679', 'SignUp_alert_passwordsDoNotMatch'],
  ['1234567', '', 'LogIn_alert_passwordTooShort'],
  ['1234567', '7654321', 'SignUp_alert_passwordsDoNotMatch'],
] as const)('the password %j confirmed by %j: %s', (password, confirmation, key) => {
  const message = key && CoreI18n.t(key, { minLength: PASSWORD_MIN_LENGTH })
  expect(validatePassword(password, confirmation)?.message).toBe(message)
})

test('a name is saved in one form, whichever device has sent it', () => {
  expect(normalizeName('山田\u3000太郎 ')).toBe('山田 太郎')
  expect(normalizeName('Nguye\u0302\u0303n')).toBe('Nguyễn')
})

test('white space of every kind becomes single blanks', () => {
  expect(normalizeWhitespace('\u00a0 Ada \t\r\n\u3000 Byron\ufeff')).toBe('Ada Byron')
})
