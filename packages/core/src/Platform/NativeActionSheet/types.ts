export type ActionSheetOptions = {
  title?: string
  /** From top to bottom. */
  options: string[]
  cancelButtonIndex: number
  destructiveButtonIndex?: number
  /** The native view that the sheet points to on large screens. */
  anchor?: number
}

export type NativeActionSheet = {
  /** Shows the system's own sheet. Returns false if there is none. */
  show(options: ActionSheetOptions, onSelect: (index: number) => void): boolean
}
