/** Whether a screen reader is on. Always true in browsers, which do not report it. */
export type UseIsScreenReaderOn = () => boolean
