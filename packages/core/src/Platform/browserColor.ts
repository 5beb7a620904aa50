import { processColor } from 'react-native'

type Channels = readonly [red: number, green: number, blue: number]

function read(color: string): { channels: Channels; opacity: number } {
  const value = processColor(color)
  if (typeof value !== 'number') throw new Error(`This is no colour: ${color}`)
  const [alpha = 0, red = 0, green = 0, blue = 0] = [24, 16, 8, 0].map(shift => (value >>> shift) & 255)
  return { channels: [red, green, blue], opacity: alpha / 255 }
}

/**
 * Replaces the package `color` for the navigation, which would add twenty colour notations to the first load. Here
 * react-native-web parses the colours, as in styles.
 */
class BrowserColor {
  private readonly channels: Channels
  private readonly opacity: number

  constructor(channels: Channels, opacity: number) {
    this.channels = channels
    this.opacity = opacity
  }

  alpha(): number
  alpha(opacity: number): BrowserColor
  alpha(opacity?: number) {
    return opacity === undefined ? this.opacity : new BrowserColor(this.channels, opacity)
  }

  fade(part: number) {
    return this.alpha(this.opacity * (1 - part))
  }

  darken(part: number) {
    return this.mix(new BrowserColor([0, 0, 0], this.opacity), part)
  }

  mix({ channels: [red, green, blue], opacity }: BrowserColor, part = 0.5) {
    const blend = (own: number, other: number) => own + (other - own) * part
    const [ownRed, ownGreen, ownBlue] = this.channels
    const channels = [blend(ownRed, red), blend(ownGreen, green), blend(ownBlue, blue)] as const
    return new BrowserColor(channels, blend(this.opacity, opacity))
  }

  isDark() {
    const [red, green, blue] = this.channels
    return red * 0.2126 + green * 0.7152 + blue * 0.0722 < 128
  }

  isLight() {
    return !this.isDark()
  }

  rgb() {
    return this
  }

  hex() {
    return `#${this.channels.map(channel => Math.round(channel).toString(16).padStart(2, '0')).join('')}`
  }

  string() {
    return `rgba(${this.channels.map(Math.round).join(', ')}, ${this.opacity})`
  }

  toString() {
    return this.string()
  }
}

export default function Color(color: string) {
  const { channels, opacity } = read(color)
  return new BrowserColor(channels, opacity)
}
