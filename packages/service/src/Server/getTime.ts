/** Unix seconds by this machine's clock, for what the clock of a device must not decide. */
export const getTime = () => Math.floor(Date.now() / 1000)
