import type { NativeActionSheet as NativeActionSheetContract } from './types'

// Only iOS has such a sheet.
export const NativeActionSheet: NativeActionSheetContract = { show: () => false }
