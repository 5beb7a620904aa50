export const MAX_CONTENT_WIDTH = 315
