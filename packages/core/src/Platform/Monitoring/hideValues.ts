/** Addresses can hold the secret of a shared deck, and what was searched for. */
export const hideValues = (url: string) => url.replace(/\?.*/, '').replace(/[^/]{20,}/g, '…')
