/** Keeps the scripts of a card from freezing the app. */
export type GuardScripts = (html: string) => string | Promise<string>
