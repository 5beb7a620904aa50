import { CoreI18n } from '@core/Localisation/CoreI18n'
import { PASSWORD_MIN_LENGTH, USERNAME } from '@rules/limits'

/** Vowel signs and accents are separate characters, Persian and Sinhala use invisible ones, and some names have dots. */
const NAME = /^(?:[\p{L}\p{M}\u200c0-9 '’.·・-]|\u200d)+$/u

export const normalizeWhitespace = (text: string) => text.replace(/\s+/g, ' ').trim()

/** The form in which names are saved. Some devices send letters and accents separately. */
export const normalizeName = (name: string) => normalizeWhitespace(name).normalize()

/** Expects a normalized name. */
export function validateName(name: string): Error | undefined {
  if (name.length < 2) return new Error(CoreI18n.t('UpdateName_alert_nameTooShort'))
  if (!NAME.test(name)) return new Error(CoreI18n.t('UpdateName_alert_invalidName'))
  return undefined
}

export function validatePassword(password: string, confirmation?: string): Error | undefined {
  if (confirmation && confirmation !== password)
    return new Error(CoreI18n.t('SignUp_alert_passwordsDoNotMatch'))
  if (password.length < PASSWORD_MIN_LENGTH)
    return new Error(CoreI18n.t('LogIn_alert_passwordTooShort', { minLength: PASSWORD_MIN_LENGTH }))
  return undefined
}

export function validateUsername(username: string): Error | undefined {
  return USERNAME.test(username) ? undefined : new Error(CoreI18n.t('UpdateUsername_alert_invalidUsername'))
}
