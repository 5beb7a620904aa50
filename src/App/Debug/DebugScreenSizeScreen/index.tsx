/** Only previewed phones can change their size. */
export const DebugScreenSizeScreen = () => null
