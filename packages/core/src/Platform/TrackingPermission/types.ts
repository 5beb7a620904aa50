/** Asks whether the app may follow the user across other companies' apps. Only iOS has this question. */
export type RequestTrackingPermission = () => Promise<void>
