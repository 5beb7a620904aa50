export type InterfaceFont = {
  /** Loads the families "Inter-Medium", "Inter-SemiBold" and "Inter-Bold" in the background. */
  install(): void
}
