/**
 * The name of a control that shows no text, for screen readers. Without a text in the user's language,
 * "bulletin_close_button" is said as "Bulletin close". The role is said anyway.
 */
export function getSpokenName(accessibilityLabel: string | undefined, text?: string): string | undefined {
  if (text || !accessibilityLabel) return text
  const words = accessibilityLabel.replace(/_button$/, '').replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
