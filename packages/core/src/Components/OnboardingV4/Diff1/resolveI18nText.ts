import { CoreI18n } from '@core/Localisation/CoreI18n'

/** The service sends a text, a text's key, or nothing. */
export function resolveI18nText(text: string | undefined, fallback: string): string {
  if (!text) return fallback
  return CoreI18n.has(text) ? CoreI18n.t(text) : text
}
