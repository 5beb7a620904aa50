/**
 * The name for screen readers of a control without text. Without a translation, "bulletin_close_button" becomes
 * "Bulletin close", since screen readers announce the role anyway.
 */
export function getSpokenName(accessibilityLabel: string | undefined, text?: string): string | undefined {
  if (text || !accessibilityLabel) return text
  const words = accessibilityLabel.replace(/_button$/, '').replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
