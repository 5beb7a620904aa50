export type AppIcon = {
  /** False where the user can't choose the icon. */
  isAvailable: boolean
  /** Puts an icon that the build brings along on the home screen; null puts back the app's own. */
  change(name: string | null): Promise<void>
}
