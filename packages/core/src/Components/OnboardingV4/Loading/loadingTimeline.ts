/** Milliseconds from the start of the step. */
export const TAGS_SHOWN_AFTER = 1200
export const TAG_INTERVAL = 150
export const TAG_DURATION = 300

const SHORTEST = 2000
const HOLD = 500

/** The step ends when all tags could be read, whether or not the service has answered. */
export const getLoadingDuration = (tagCount: number) =>
  Math.max(SHORTEST, TAGS_SHOWN_AFTER + tagCount * TAG_INTERVAL + TAG_DURATION + HOLD)
