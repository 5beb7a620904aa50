const UNITS = ['B', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

type Options = Pick<Intl.NumberFormatOptions, 'minimumFractionDigits' | 'maximumFractionDigits'>

export const FileSizeConverter = {
  /** "1.2 kB", with the number as it is written in the device's language. */
  readableBytes(bytes: number, options?: Options) {
    const size = Math.abs(bytes)
    // The logarithm of a thousand is a little less than three.
    const step = size < 1 ? 0 : Math.min(Math.floor(Math.log10(size) / 3 + Number.EPSILON), UNITS.length - 1)
    const amount = new Intl.NumberFormat(undefined, {
      minimumFractionDigits: 0,
      maximumFractionDigits: 1,
      ...options,
    }).format(bytes / 1000 ** step)
    return `${amount} ${UNITS[step]}`
  },
}
