/** Whether the user has asked the system for reduced motion. */
export type UseReducedMotion = () => boolean
