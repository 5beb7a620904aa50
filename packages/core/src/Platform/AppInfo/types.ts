export type AppInfo = {
  /** The installed app's version, such as "1.0.0". */
  version: string
  buildNumber: string
  /** The app's id in the stores, such as "app.tavo". Empty in browsers. */
  packageName: string
}
