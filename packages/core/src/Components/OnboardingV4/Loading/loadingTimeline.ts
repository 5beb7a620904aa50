/** Milliseconds from the start of the step. */
export const TAGS_SHOWN_AFTER = 1200
export const TAG_INTERVAL = 150
export const TAG_DURATION = 300

const SHORTEST = 2000
const HOLD = 500

/** The step lasts until the user could read all tags, even if the service has not answered. */
export const getLoadingDuration = (tagCount: number) =>
  Math.max(SHORTEST, TAGS_SHOWN_AFTER + tagCount * TAG_INTERVAL + TAG_DURATION + HOLD)
