const MOST_USERS = 10_000

/** Users who were seen last are at the end. */
const addresses = new Map<number, string>()

/** Called with each request. Jobs, whose request has long been answered, belong to the address where the user is now. */
export function noteAddress(userId: number, address: string) {
  addresses.delete(userId)
  addresses.set(userId, address)
  const [oldest] = addresses.keys()
  if (addresses.size > MOST_USERS && oldest !== undefined) addresses.delete(oldest)
}

/**
 * Where a user is. Anybody can make many guests, but has few addresses: what people share is shared out among addresses
 * first, then among the users of each.
 */
export const findAddress = (userId: number) => addresses.get(userId) ?? ''
