export const CHIP_HEIGHT = 37
