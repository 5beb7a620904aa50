export type InterfaceFont = {
  /** Makes the families "Inter-Medium", "Inter-SemiBold" and "Inter-Bold" known. Nothing waits for it. */
  install(): void
}
