/** While active, the browser asks before it leaves the page. Returns the function that stops it. */
export type LeaveWarning = { listen(): () => void }
