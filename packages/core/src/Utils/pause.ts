/** Tests skip it, so that a lost request costs them no seconds. */
export const pause = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))
