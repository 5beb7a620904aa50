/** Unix seconds by this machine's clock, for times that a device's clock must not decide. */
export const getTime = () => Math.floor(Date.now() / 1000)
