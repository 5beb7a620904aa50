/** While listening, the browser asks before it leaves the page. Returns how to stop. */
export type LeaveWarning = { listen(): () => void }
