export type AppInfo = {
  /** The installed app's version, such as "1.0.0". */
  version: string
  buildNumber: string
  /** By which the stores know the app, such as "app.tavo". Empty in browsers. */
  packageName: string
}
