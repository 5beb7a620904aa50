/** For a spinner. Most waits are over before it is seen, so that nothing flickers. */
export const createLateAppearance = (delay: number) =>
  ({
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: 150,
    animationDelay: delay,
    animationFillMode: 'both',
  }) as const
