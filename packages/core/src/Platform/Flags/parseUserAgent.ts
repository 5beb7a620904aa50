type OperatingSystem = { osName: string; osVersion: string }

const OPERATING_SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Windows', /Windows NT ([\d.]+)/],
  ['iOS', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['Android', /Android ([\d.]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Chrome OS', /CrOS \S+ ([\d.]+)/],
  ['Linux', /Linux()/],
]

/** The system that a browser runs on; empty texts where it does not say. */
export function parseUserAgent(userAgent: string): OperatingSystem {
  for (const [osName, pattern] of OPERATING_SYSTEMS) {
    const match = pattern.exec(userAgent)
    if (match) return { osName, osVersion: (match[1] ?? '').replaceAll('_', '.') }
  }
  return { osName: '', osVersion: '' }
}
