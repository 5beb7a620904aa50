/** Whether the person has asked the system for less motion. */
export type UseReducedMotion = () => boolean
