let controller = new AbortController()

/** Aborted when the user gives up on all requests that were sent so far. Read it before sending. */
export const getGiveUpSignal = () => controller.signal

/**
 * Ends all requests as if they had failed, but without an alert. Requests wait for their turn, so any of them may hold
 * up the one for which the user waits.
 */
export function giveUpRequests() {
  const previous = controller
  controller = new AbortController()
  previous.abort()
}
