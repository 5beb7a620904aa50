type OperatingSystem = { osName: string; osVersion: string }

const OPERATING_SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Windows', /Windows NT ([\d.]+)/],
  ['iOS', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['Android', /Android ([\d.]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Chrome OS', /CrOS \S+ ([\d.]+)/],
  ['Linux', /Linux()/],
]

/** The operating system of a browser. Empty texts if it is unknown. */
export function parseUserAgent(userAgent: string): OperatingSystem {
  for (const [osName, pattern] of OPERATING_SYSTEMS) {
    const match = pattern.exec(userAgent)
    if (match) return { osName, osVersion: (match[1] ?? '').replaceAll('_', '.') }
  }
  return { osName: '', osVersion: '' }
}
