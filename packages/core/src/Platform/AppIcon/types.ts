export type AppIcon = {
  /** False if the user cannot choose the icon. */
  isAvailable: boolean
  /** Sets one of the icons in the build; null restores the default. */
  change(name: string | null): Promise<void>
}
