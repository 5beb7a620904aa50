export type BrowserFacts = {
  osName: string
  osVersion: string
  browserName: string
  browserVersion: string
}

const OPERATING_SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Windows', /Windows NT ([\d.]+)/],
  ['iOS', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['Android', /Android ([\d.]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Chrome OS', /CrOS \S+ ([\d.]+)/],
  ['Linux', /Linux()/],
]

/** Browsers name their ancestors too ("Edg" also says "Chrome" and "Safari"), so the order matters. */
const BROWSERS: [name: string, pattern: RegExp][] = [
  ['Edge', /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ['Opera', /(?:OPR|Opera)\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
]

function find(patterns: [name: string, pattern: RegExp][], userAgent: string) {
  for (const [name, pattern] of patterns) {
    const match = pattern.exec(userAgent)
    if (match) return { name, version: (match[1] ?? '').replaceAll('_', '.') }
  }
  return { name: '', version: '' }
}

export function parseUserAgent(userAgent: string): BrowserFacts {
  const os = find(OPERATING_SYSTEMS, userAgent)
  const browser = find(BROWSERS, userAgent)
  return {
    osName: os.name,
    osVersion: os.version,
    browserName: browser.name,
    browserVersion: browser.version,
  }
}
