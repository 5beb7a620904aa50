/** Asks for permission to track the user across other companies' apps. Only iOS requires it. */
export type RequestTrackingPermission = () => Promise<void>
