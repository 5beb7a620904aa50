/** Delays a spinner, so that short waits do not make it flicker. */
export const createLateAppearance = (delay: number) =>
  ({
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: 150,
    animationDelay: delay,
    animationFillMode: 'both',
  }) as const
