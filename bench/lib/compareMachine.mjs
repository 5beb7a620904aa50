/**
 * Fills new memory again and again, which takes a millisecond or two on a machine of its own. Virtual ones can take
 * thirty, and may count the time in which they stood still as work.
 */
setInterval(() => Buffer.allocUnsafeSlow(4_000_000).fill(1), 100)
