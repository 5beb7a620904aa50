/** Versions in the remote settings are typed by hand: "1.5" means 1.5.0. */
export function fixVersionIfNeeded(version: string): string {
  const parts = version.split('.')
  return parts.length >= 3 ? version : [...parts, '0', '0'].slice(0, 3).join('.')
}
