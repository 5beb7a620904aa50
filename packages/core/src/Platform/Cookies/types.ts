/** The cookies of a request to a rendering server, read instead of the browser's. */
export type CookieContext = { cookies: Record<string, string> }

export type CookieStore = {
  get(key: string, context?: CookieContext): string | undefined
  set(key: string, value: string): void
  remove(key: string): void
}
