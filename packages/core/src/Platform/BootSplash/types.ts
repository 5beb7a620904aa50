/** The picture that the system shows while the app's code is being loaded. */
export type BootSplash = { hide: () => void }
