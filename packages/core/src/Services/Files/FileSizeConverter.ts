const UNITS = ['B', 'kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

type Options = Pick<Intl.NumberFormatOptions, 'minimumFractionDigits' | 'maximumFractionDigits'>

export const FileSizeConverter = {
  /** For example "1.2 kB", in the number format of the device's language. */
  readableBytes(bytes: number, options?: Options) {
    const size = Math.abs(bytes)
    // Rounding errors make the logarithm of 1000 slightly less than 3.
    const step = size < 1 ? 0 : Math.min(Math.floor(Math.log10(size) / 3 + Number.EPSILON), UNITS.length - 1)
    const amount = new Intl.NumberFormat(undefined, {
      minimumFractionDigits: 0,
      maximumFractionDigits: 1,
      ...options,
    }).format(bytes / 1000 ** step)
    return `${amount} ${UNITS[step]}`
  },
}
